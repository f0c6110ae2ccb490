// The bar above an iPhone's keyboard, with the button that closes it.
import { memo, type ReactNode } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { keyboard } from '@/platform/keyboard';
import { KeyboardAccessory } from '@/platform/ui/keyboardAccessory';

interface Props {
  /** The `inputAccessoryViewID` of its input. */
  id: string;
  leftContent?: ReactNode;
}

export const KeyboardAccessoryBar = memo(function KeyboardAccessoryBar({ id, leftContent }: Props) {
  return (
    <KeyboardAccessory id={id}>
      <Box
        alignItems="center"
        backgroundColor={Color.background}
        borderTop
        elevation={1}
        fullWidth
        height={38}
        horizontal
        justifyContent="space-between"
        paddingHorizontal
      >
        {leftContent ?? <Box />}
        <TextButton
          onPress={() => keyboard.dismiss()}
          secondary
          text="Close"
          textColor={Color.primaryText}
          textType="text7"
        />
      </Box>
    </KeyboardAccessory>
  );
});
