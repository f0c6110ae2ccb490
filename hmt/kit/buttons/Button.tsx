// The module's labelled button.
import { memo, useState } from 'react';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Fade } from '@/hmt/kit/primitives/Fade';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import type { TextType } from '@/hmt/kit/style/textStyles';
import { type ButtonFrameProps, ButtonWrapper } from './ButtonWrapper';

export interface ButtonProps extends ButtonFrameProps {
  /** Shown in capitals. */
  text: string;
  /** Before the label. */
  icon?: IconName;
  textType?: TextType;
}

export const Button = memo(function Button({ text, icon, textType = 'alt1', ...frame }: ButtonProps) {
  const { isPending = false, testID } = frame;
  // Most buttons never need a spinner, and lists have many buttons.
  const [startedPending] = useState(isPending);
  const [hasSpinner, setHasSpinner] = useState(isPending);
  if (isPending && !hasSpinner) setHasSpinner(true);
  return (
    <ButtonWrapper
      accessibilityLabel={text}
      {...frame}
      renderContent={({ textColor }) => (
        <>
          <Fade center horizontal in={!isPending}>
            {icon && <IconButton fill={textColor} name={icon} touchableProps={{ marginRight: true }} />}
            <KitText
              align={icon ? 'left' : 'center'}
              color={textColor}
              testID={testID && `${testID}Text`}
              type={textType}
            >
              {text.toUpperCase()}
            </KitText>
          </Fade>
          {hasSpinner && (
            <Fade appears={!startedPending} center fullScreen in={isPending}>
              <LoadingIndicator animating={isPending} color={textColor} variant="inline" />
            </Fade>
          )}
        </>
      )}
    />
  );
});
