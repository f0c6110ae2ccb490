import { memo } from 'react';
import { TextButton, type TextButtonProps } from '@/hmt/kit/press/TextButton';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { useHeaderColors } from './headerColors';

const hitSlop = { top: 8, bottom: 8, left: 16, right: 16 };

/** A text button in the colors of the header around it. */
export const HeaderFlatButton = memo(function HeaderFlatButton({
  textColor,
  isPending = false,
  ...button
}: TextButtonProps & { isPending?: boolean }) {
  const { buttonColor } = useHeaderColors();
  if (isPending) return <LoadingIndicator color={buttonColor} variant="inline" />;
  return <TextButton hitSlop={hitSlop} padding={0} {...button} textColor={textColor ?? buttonColor} />;
});
