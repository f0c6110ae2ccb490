// Drops the second touch of a double press whose first has closed a popup. On phones, what lies below would get it.
import { useEffect } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';

/** In milliseconds and points, as wide as Android's. */
const doublePress = { time: 500, distance: 100 };

let last: GestureResponderEvent['nativeEvent'] | undefined;
let hasPopupClosed = false;

/** For the view around the whole app, which sees all touches first, also those on a popup. */
export const secondTouchFilter: Pick<ViewProps, 'onStartShouldSetResponderCapture'> = {
  onStartShouldSetResponderCapture({ nativeEvent: touch }) {
    const isSecond =
      hasPopupClosed &&
      last !== undefined &&
      touch.timestamp - last.timestamp < doublePress.time &&
      Math.hypot(touch.pageX - last.pageX, touch.pageY - last.pageY) < doublePress.distance;
    last = touch;
    hasPopupClosed = false;
    return isSecond;
  },
};

/** For a popup's outermost view. */
export const useSecondTouchFilter = (): void =>
  useEffect(
    () => () => {
      hasPopupClosed = true;
    },
    [],
  );
