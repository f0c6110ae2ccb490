/*
 * Turns its children upright with the browser's own animation, started once after mounting. The
 * layout effect runs before the browser paints, so they aren't seen upright first.
 */
import { useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import type { TurnInComponent } from './types';

export const TurnIn: TurnInComponent = ({ from, duration, children }) => {
  const view = useRef<ViewInstance>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it turns once, when it appears
  useLayoutEffect(() => {
    // The last keyframe equals the view's own, unturned style, so nothing jumps when the animation
    // ends and its transform is dropped.
    const way = [{ transform: `rotate(${from}deg)` }, { transform: 'rotate(0)' }];
    (view.current as unknown as HTMLElement).animate(way, { duration, easing: 'ease-in-out' });
  }, []);
  return <View ref={view}>{children}</View>;
};
