import { type FocusEvent, type ReactNode, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { GestureRow } from './GestureRow';
import type { SwipeableComponent, SwipeableHandle, SwipeProgress } from './types';

type RenderActions = (progress: SwipeProgress) => ReactNode;

export const Swipeable: SwipeableComponent = ({ ref, renderLeftActions, renderRightActions, ...props }) => {
  const row = useRef<SwipeableHandle>(null);
  const { frame, noteDrag } = useClicksWithoutDrag();
  useImperativeHandle(ref, () => ({
    openLeft: () => row.current?.openLeft(),
    openRight: () => row.current?.openRight(),
    close: () => row.current?.close(),
  }));
  const openedByFocus = (render: RenderActions | undefined, open: () => void) =>
    render &&
    ((progress: SwipeProgress) => (
      <View {...watchFocus(open, () => row.current?.close())} style={styles.actions}>
        {render(progress)}
      </View>
    ));
  return (
    <View ref={frame}>
      <GestureRow
        {...props}
        ref={row}
        useNativeAnimations={false}
        onDragStart={noteDrag}
        renderLeftActions={openedByFocus(renderLeftActions, () => row.current?.openLeft())}
        renderRightActions={openedByFocus(renderRightActions, () => row.current?.openRight())}
      />
    </View>
  );
};

/** Moves of the focus within the view don't count, and neither does losing it because a button was disabled. */
function watchFocus(onEnter: () => void, onLeave: () => void): ViewProps {
  return {
    onFocus({ currentTarget, relatedTarget }: FocusEvent) {
      if (!currentTarget.contains(relatedTarget)) onEnter();
    },
    onBlur({ currentTarget, relatedTarget }: FocusEvent) {
      if (relatedTarget && !currentTarget.contains(relatedTarget)) onLeave();
    },
  } as unknown as ViewProps;
}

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

/** As high as the row. */
const styles = StyleSheet.create({ actions: { flexDirection: 'row' } });
