/*
 * Draws one button of the panel behind a row and slides it into place as the row opens. The row's
 * progress moves the button from its offset to 0, and a press runs the action, which then closes
 * the row through `onClose` unless it gives true. While an action is pending, a string label turns
 * transparent but keeps its space under the spinner.
 */
import { Color } from '@/hmt/core/host/colors';
import { getDisabledOpacity } from '@/hmt/core/host/theme';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { AnimatedView } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import type { SwipeProgress } from '@/platform/ui/swipeable/types';
import { getActionColors, getActionLabel, getActionWidth, runAction, type SwipeAction } from './swipeAction';

interface Props {
  action: SwipeAction;
  progress: SwipeProgress;
  /** How far from its place it is while the row is closed. */
  offsetX: number;
  onClose: () => unknown;
}

export function SwipeActionButton({ action, progress, offsetX, onClose }: Props) {
  const { text, isPending = false, isDisabled = false, testID } = action;
  const colors = getActionColors(action);
  // With an offset of 72, the button is 72 points off at progress 0, 36 halfway and in place at 1.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [offsetX, 0] });
  // A pending action is blocked and dimmed just like a disabled one.
  const isOff = isPending || isDisabled;
  return (
    <AnimatedView style={{ transform: [{ translateX }] }} width={getActionWidth(action)}>
      <Touchable
        accessibilityLabel={getActionLabel(action)}
        activeType="opacity"
        backgroundColor={colors.background}
        center
        disabled={isOff}
        flex
        onPress={() => void runAction(action, onClose)}
        opacity={getDisabledOpacity(isOff)}
        testID={testID}
      >
        {typeof text === 'string' ? (
          <KitText align="center" color={isPending ? Color.transparent : colors.text} fontSize={17}>
            {text}
          </KitText>
        ) : (
          text
        )}
      </Touchable>
      <LoadingIndicator animating={isPending} color={Color.greyDark300} variant="overlay" />
    </AnimatedView>
  );
}
