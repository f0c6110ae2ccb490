// The gesture library's swipeable row, which both platforms build on.
import { useEffect, useImperativeHandle, useRef } from 'react';
import BaseSwipeable from 'react-native-gesture-handler/Swipeable';
import type { SwipeableProps } from './types';

interface Props extends SwipeableProps {
  useNativeAnimations?: boolean;
  onDragStart?(): void;
}

export function GestureRow({
  ref,
  renderLeftActions,
  renderRightActions,
  threshold,
  onWillOpen,
  onWillClose,
  isDisabled = false,
  style,
  useNativeAnimations,
  onDragStart,
  children,
}: Props) {
  const row = useRef<BaseSwipeable>(null);
  useImperativeHandle(ref, () => ({
    openLeft: () => row.current?.openLeft(),
    openRight: () => row.current?.openRight(),
    close: () => row.current?.close(),
  }));
  useEffect(() => {
    if (isDisabled) row.current?.reset();
  }, [isDisabled]);
  return (
    <BaseSwipeable
      ref={row}
      containerStyle={style}
      enabled={!isDisabled}
      leftThreshold={threshold}
      rightThreshold={threshold}
      overshootLeft={false}
      overshootRight={false}
      renderLeftActions={isDisabled ? undefined : renderLeftActions}
      renderRightActions={isDisabled ? undefined : renderRightActions}
      useNativeAnimations={useNativeAnimations}
      onSwipeableOpenStartDrag={onDragStart}
      onSwipeableCloseStartDrag={onDragStart}
      onSwipeableWillOpen={onWillOpen}
      onSwipeableWillClose={onWillClose}
    >
      {children}
    </BaseSwipeable>
  );
}
