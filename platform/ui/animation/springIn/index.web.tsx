// Web implementation with a browser animation, which runs off the JS thread. Importing Animated pulls
// FlatList and SectionList into the bundle.
import { useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import type { SpringInComponent } from './types';

/** Animated's default spring: its stiffness is 230, its damping 22. */
const slowing = 11;
const swinging = Math.sqrt(230 - slowing ** 2);
const seconds = 0.7;
const frames = 30;

/** How much of the way is left after that part of the time. */
const left = (part: number) => {
  const time = part * seconds;
  const swing = Math.cos(swinging * time) + (slowing / swinging) * Math.sin(swinging * time);
  return Math.exp(-slowing * time) * swing;
};

export const SpringIn: SpringInComponent = ({ from, to, style, children }) => {
  const view = useRef<ViewInstance>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it springs once, when it appears
  useLayoutEffect(() => {
    if (from === to) return;
    const way = Array.from({ length: frames + 1 }, (_, frame) => ({
      transform: `translateY(${to + (from - to) * left(frame / frames)}px)`,
    }));
    (view.current as unknown as HTMLElement).animate(way, seconds * 1000);
  }, []);
  return (
    <View ref={view} style={[style, { transform: [{ translateY: to }] }]}>
      {children}
    </View>
  );
};
