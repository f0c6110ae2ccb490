import type { ComponentProps } from 'react';
import { ActivityIndicator } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { type ColorValue, getColor } from '@/hmt/kit/style/families';
import { Box } from './Box';

interface Props extends ComponentProps<typeof Box> {
  animating?: boolean;
  size?: 'small' | 'large';
  /** "inline" takes no more room than the spinner; "overlay" covers the view around it while it turns. */
  variant?: 'block' | 'inline' | 'overlay';
  color?: ColorValue;
}

export function LoadingIndicator({
  animating = true,
  size = 'small',
  variant = 'block',
  color = Color.secondaryText,
  ...box
}: Props) {
  const theme = useTheme();
  if (variant === 'overlay' && !animating) return null;
  return (
    <Box
      center
      fullScreen={variant === 'overlay'}
      padding={variant === 'block'}
      pointerEvents={animating ? 'auto' : 'none'}
      {...box}
    >
      <ActivityIndicator
        accessibilityLabel="Loading"
        animating={animating}
        color={getColor(color, theme)}
        size={size}
      />
    </Box>
  );
}
