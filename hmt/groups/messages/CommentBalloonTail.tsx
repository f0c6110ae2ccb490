import type { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { Box } from '@/hmt/kit/primitives/Box';
import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';

interface Props {
  fill: Color;
  /** For a balloon at the left of whoever speaks. */
  openRight?: boolean;
  width?: number;
}

const shapes: Shape[] = [{ type: 'path', d: 'M0,4C1.2,3.6,2,2.2,2,0L2,4Z' }];

/** The tip at a balloon's lower corner. */
export function CommentBalloonTail({ fill, openRight = false, width = 8 }: Props) {
  const { colors } = useTheme();
  return (
    <Box style={openRight && { transform: [{ scaleX: -1 }] }}>
      <Drawing fill={colors[fill]} height={width * 2} shapes={shapes} viewBox="0 0 2 4" width={width} />
    </Box>
  );
}
