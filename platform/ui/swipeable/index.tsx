// Phones: the gesture library's swipeable row.
import { useEffect, useImperativeHandle, useRef } from 'react';
import GestureRow from 'react-native-gesture-handler/Swipeable';
import type { SwipeableComponent } from './types';

export const Swipeable: SwipeableComponent = ({
  ref,
  renderLeftActions,
  renderRightActions,
  threshold,
  onWillOpen,
  onWillClose,
  isDisabled = false,
  style,
  children,
}) => {
  const row = useRef<GestureRow>(null);
  useImperativeHandle(ref, () => ({
    openLeft: () => row.current?.openLeft(),
    openRight: () => row.current?.openRight(),
    close: () => row.current?.close(),
  }));
  useEffect(() => {
    if (isDisabled) row.current?.reset();
  }, [isDisabled]);
  return (
    <GestureRow
      ref={row}
      containerStyle={style}
      enabled={!isDisabled}
      leftThreshold={threshold}
      rightThreshold={threshold}
      overshootLeft={false}
      overshootRight={false}
      renderLeftActions={isDisabled ? undefined : renderLeftActions}
      renderRightActions={isDisabled ? undefined : renderRightActions}
      onSwipeableWillOpen={onWillOpen}
      onSwipeableWillClose={onWillClose}
    >
      {children}
    </GestureRow>
  );
};
