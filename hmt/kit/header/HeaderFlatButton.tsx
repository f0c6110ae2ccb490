import { type ComponentProps, memo } from 'react';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { useHeaderColors } from './headerColors';

const hitSlop = { top: 8, bottom: 8, left: 16, right: 16 };

/** A text button in the colors of the header around it. */
export const HeaderFlatButton = memo(function HeaderFlatButton({
  textColor,
  ...button
}: ComponentProps<typeof TextButton>) {
  const { buttonColor } = useHeaderColors();
  return <TextButton hitSlop={hitSlop} padding={0} {...button} textColor={textColor ?? buttonColor} />;
});
