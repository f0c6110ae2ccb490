// Hook that slides a drawer in from the right edge, by drag, and out again.
import { useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { motion } from '@/platform/ui/animation/motion';

const edgeWidth = 32;
const dragThreshold = 8;
/** The part of the width after which a drag finishes by itself. */
const leastPart = 0.25;
/** A flick counts as the distance that it would cover in this time. */
const flickMs = 100;

const isHorizontal = ({ dx, dy }: PanResponderGestureState) =>
  Math.abs(dx) > dragThreshold && Math.abs(dx) > 2 * Math.abs(dy);

export function useDrawer(width: number) {
  const [isOpen, setIsOpen] = useState(false);
  const [isMoving, setIsMoving] = useState(false);
  /** 1 when all of the drawer is in sight. */
  const [shownPart] = useState(() => new Animated.Value(0));

  const slide = useStableCallback((shouldOpen: boolean) => {
    setIsMoving(true);
    setIsOpen(shouldOpen);
    Animated.timing(shownPart, { toValue: shouldOpen ? 1 : 0, duration: 200, ...motion }).start(
      ({ finished }) => finished && setIsMoving(false),
    );
  });

  const isOpening = useStableCallback(
    (drag: PanResponderGestureState) =>
      !isOpen && drag.dx < 0 && isHorizontal(drag) && drag.moveX - drag.dx > width - edgeWidth,
  );
  const isClosing = useStableCallback(
    (drag: PanResponderGestureState) => isOpen && drag.dx > 0 && isHorizontal(drag),
  );
  const follow = useStableCallback((dx: number) => {
    shownPart.setValue(Math.min(1, Math.max(0, (isOpen ? 1 : 0) - dx / width)));
  });
  const release = useStableCallback(({ dx, vx }: PanResponderGestureState) => {
    const travelled = (dx + vx * flickMs) / width;
    slide(isOpen ? travelled < leastPart : travelled < -leastPart);
  });

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      // Before the lists and carousels at the edge. Fields and buttons in the drawer are asked first.
      onMoveShouldSetPanResponderCapture: (_, drag) => isOpening(drag),
      onMoveShouldSetPanResponder: (_, drag) => isClosing(drag),
      onPanResponderGrant: () => setIsMoving(true),
      onPanResponderMove: (_, { dx }) => follow(dx),
      onPanResponderRelease: (_, drag) => release(drag),
      onPanResponderTerminate: () => slide(isOpen),
      onPanResponderTerminationRequest: () => false,
    }),
  );

  return { isOpen, isMoving, shownPart, panHandlers, slide };
}
