// The bar with a screen's main button, at the bottom or above the keyboard. Lists keep its room free by
// `fixedButtonScrollStyle`.
import { memo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { Button, type ButtonProps } from '@/hmt/kit/buttons/Button';
import { Box } from '@/hmt/kit/primitives/Box';
import { FIXED_ACTION_BAR_HEIGHT } from '@/hmt/kit/primitives/ScreenScrollView';
import { useBottomBar } from '@/hmt/kit/toast/bottomBars';
import { useKeyboardLayout } from '@/platform/keyboard/useKeyboardLayout';

export const FixedActionButton = memo(function FixedActionButton(button: ButtonProps) {
  useBottomBar();
  const [covered, onLayout] = useKeyboardLayout();
  return (
    <Box
      backgroundColor={Color.background}
      borderTop
      bottom={0}
      elevation={1}
      fullWidth
      height={FIXED_ACTION_BAR_HEIGHT + covered}
      onLayout={onLayout}
      padding
      position="absolute"
      zIndex={1}
    >
      <Button fullWidth size="sm" {...button} />
    </Box>
  );
});
