import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { GestureRow } from './GestureRow';
import type { SwipeableComponent, SwipeableHandle } from './types';

export const Swipeable: SwipeableComponent = ({ ref, renderRightActions, ...props }) => {
  const row = useRef<SwipeableHandle>(null);
  const { frame, noteDrag } = useClicksWithoutDrag();
  useImperativeHandle(ref, () => ({
    openRight: () => row.current?.openRight(),
    close: () => row.current?.close(),
  }));
  return (
    <View ref={frame}>
      <GestureRow
        {...props}
        ref={row}
        useNativeAnimations={false}
        onDragStart={noteDrag}
        renderRightActions={
          renderRightActions &&
          (() => (
            <View onFocus={() => row.current?.openRight()} onBlur={() => row.current?.close()}>
              {renderRightActions()}
            </View>
          ))
        }
      />
    </View>
  );
};

/** When a mouse drag ends over the row that it started on, browsers also click that row. */
function useClicksWithoutDrag() {
  const frame = useRef<View>(null);
  const hasDragged = useRef(false);
  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    const listeners = new AbortController();
    const options = { capture: true, signal: listeners.signal };
    element.addEventListener(
      'pointerdown',
      () => {
        hasDragged.current = false;
      },
      options,
    );
    element.addEventListener(
      'click',
      event => {
        // A click by keyboard has no detail.
        if (!hasDragged.current || event.detail === 0) return;
        event.preventDefault();
        event.stopPropagation();
      },
      options,
    );
    return () => listeners.abort();
  }, []);
  return {
    frame,
    noteDrag: () => {
      hasDragged.current = true;
    },
  };
}
