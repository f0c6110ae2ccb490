// Hook that follows a finger or the mouse from a press on a view until it lets go.
import { useRef } from 'react';
import type { GestureResponderEvent, View } from 'react-native';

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
  const ref = useRef<View>(null);
  const start = useRef({ x: 0, y: 0 });
  // The simulator scales the phone to fit the window, so a pixel of the page may not be a point.
  const scale = useRef(1);
  const measureScale = () =>
    ref.current?.measure((_x, _y, width) =>
      ref.current?.measureInWindow((_left, _top, shownWidth) => {
        scale.current = width && shownWidth ? shownWidth / width : 1;
      }),
    );

  return {
    ref,
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      start.current = { x: pageX, y: pageY };
      measureScale();
      onStart();
    },
    onResponderMove({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      const { x, y } = start.current;
      onMove({ dx: (pageX - x) / scale.current, dy: (pageY - y) / scale.current });
    },
    onResponderRelease: onEnd,
    onResponderTerminate: onEnd,
  };
}
