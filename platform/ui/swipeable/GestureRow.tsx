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
  renderRightActions,
  isDisabled = false,
  useNativeAnimations,
  onDragStart,
  children,
}: Props) {
  const row = useRef<BaseSwipeable>(null);
  useImperativeHandle(ref, () => ({
    openRight: () => row.current?.openRight(),
    close: () => row.current?.close(),
  }));
  useEffect(() => {
    if (isDisabled) row.current?.reset();
  }, [isDisabled]);
  return (
    <BaseSwipeable
      ref={row}
      enabled={!isDisabled}
      overshootRight={false}
      renderRightActions={isDisabled ? undefined : renderRightActions}
      useNativeAnimations={useNativeAnimations}
      onSwipeableOpenStartDrag={onDragStart}
      onSwipeableCloseStartDrag={onDragStart}
    >
      {children}
    </BaseSwipeable>
  );
}
