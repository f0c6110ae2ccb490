// Hook that follows a finger or the mouse from a press on a view until it lets go.
import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** The distance from the start of the drag, in points. */
export interface Drag {
  dx: number;
  dy: number;
}

interface DragHandlers {
  onStart(): void;
  onMove(drag: Drag): void;
  /** Also called when the system takes the touch away. */
  onEnd(): void;
}

/** Returns the props of the view that is dragged. */
export function useDrag({ onStart, onMove, onEnd }: DragHandlers) {
  const start = useRef({ x: 0, y: 0 });

  return {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      start.current = { x: pageX, y: pageY };
      onStart();
    },
    onResponderMove({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      const { x, y } = start.current;
      onMove({ dx: pageX - x, dy: pageY - y });
    },
    onResponderRelease: onEnd,
    onResponderTerminate: onEnd,
  };
}
