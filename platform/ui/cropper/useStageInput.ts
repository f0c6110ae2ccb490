// Turns fingers, mouse, wheel, keys and screen reader actions into moves of the cropper's image.
import { useRef } from 'react';
import type { AccessibilityActionEvent, GestureResponderEvent } from 'react-native';

/** How far the image moves, in points, and the factor by which it grows. */
export interface Move {
  dx?: number;
  dy?: number;
  scale?: number;
}

const step = 20;
const zoomStep = 1.2;

const keyMoves: Record<string, Move | undefined> = {
  ArrowLeft: { dx: -step },
  ArrowRight: { dx: step },
  ArrowUp: { dy: -step },
  ArrowDown: { dy: step },
  '+': { scale: zoomStep },
  '=': { scale: zoomStep },
  '-': { scale: 1 / zoomStep },
};

const accessibilityActions = [
  { name: 'ArrowLeft', label: 'Move left' },
  { name: 'ArrowRight', label: 'Move right' },
  { name: 'ArrowUp', label: 'Move up' },
  { name: 'ArrowDown', label: 'Move down' },
];

/** The midpoint of the first two fingers, and their distance, which is 0 for one finger. */
function readGrip({ nativeEvent: { touches } }: GestureResponderEvent) {
  const [first, second = first] = touches;
  if (!first || !second) return undefined;
  return {
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
}

/** Props for the view that takes the input. */
export function useStageInput(onMove: (move: Move) => void) {
  const grip = useRef<ReturnType<typeof readGrip>>(undefined);
  // A finger that lands or lifts shifts the midpoint, which must not move the image.
  const resetGrip = (event: GestureResponderEvent) => {
    grip.current = readGrip(event);
  };
  const moveByKey = (key: string) => {
    const move = keyMoves[key];
    if (move) onMove(move);
  };
  return {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderStart: resetGrip,
    onResponderEnd: resetGrip,
    onResponderMove(event: GestureResponderEvent) {
      const from = grip.current;
      const to = readGrip(event);
      grip.current = to;
      if (!from || !to) return;
      const scale = from.spread && to.spread ? to.spread / from.spread : 1;
      onMove({ dx: to.x - from.x, dy: to.y - from.y, scale });
    },
    accessibilityActions,
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => moveByKey(nativeEvent.actionName),
    // Only browsers send these two.
    onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string } }) => moveByKey(nativeEvent.key),
    onWheel: ({ deltaY }: { deltaY: number }) => onMove({ scale: zoomStep ** (-deltaY / 100) }),
  };
}
