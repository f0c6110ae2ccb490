import type { ReactNode } from 'react';
import { Box } from '@/hmt/kit/primitives/Box';
import type { SwipeProgress } from '@/platform/ui/swipeable/types';
import { SwipeActionButton } from './SwipeActionButton';
import { getActionWidth, type SwipeAction } from './swipeAction';

/**
 * Gives what renders the panel with the actions of one side, or nothing if there are none. `widthOffset` is the margin
 * beside the row, which the panel covers too.
 */
export function useRenderActions(
  side: 'left' | 'right',
  actions: readonly SwipeAction[] | undefined,
  onClose: () => unknown,
  widthOffset = 0,
): ((progress: SwipeProgress) => ReactNode) | undefined {
  if (!actions?.length) return undefined;
  const width = actions.reduce((sum, action) => sum + getActionWidth(action), 0);
  const panel =
    side === 'left'
      ? { width, marginLeft: widthOffset, marginRight: -widthOffset }
      : { width: width + widthOffset, marginLeft: -widthOffset };
  const getOffset = (action: SwipeAction, index: number) =>
    getActionWidth(action) * (side === 'left' ? -(index + 1) : actions.length - index);
  return progress => (
    <Box horizontal {...panel}>
      {actions.map((action, index) => (
        <SwipeActionButton
          // biome-ignore lint/suspicious/noArrayIndexKey: an action has no id, and keeps its place.
          key={index}
          action={action}
          offsetX={getOffset(action, index)}
          onClose={onClose}
          progress={progress}
        />
      ))}
    </Box>
  );
}
