// Shows its children only while it is visible, and lets the views around it move smoothly.
import { type ComponentProps, useEffect, useState } from 'react';
import { Animated, LayoutAnimation } from 'react-native';
import { useLayout } from '@/lib/hooks/useLayout';
import { AnimatedView, Box } from './Box';
import { getHiddenProps } from './hidden';

interface Props extends ComponentProps<typeof Box> {
  isVisible: boolean;
}

const SHOW_MS = 350;
const HIDE_MS = 200;

export function Collapsible({ isVisible, children, ...box }: Props) {
  const [state, setState] = useState<'open' | 'closing' | 'closed'>(isVisible ? 'open' : 'closed');
  const [progress] = useState(() => new Animated.Value(isVisible ? 1 : 0));
  const [{ height }, onLayout] = useLayout(false);
  const isOpen = state === 'open';

  useEffect(() => {
    if (isVisible === isOpen) return;
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setState(isVisible ? 'open' : 'closing');
    const duration = isVisible ? SHOW_MS : HIDE_MS;
    // The native driver can't animate a height.
    Animated.timing(progress, { toValue: isVisible ? 1 : 0, duration, useNativeDriver: false }).start(
      ({ finished }) => {
        if (finished && !isVisible) setState('closed');
      },
    );
  }, [isVisible, isOpen, progress]);

  if (state === 'closed') return null;
  const shrinking = progress.interpolate({ inputRange: [0, 1], outputRange: [0, height] });
  return (
    <AnimatedView
      {...getHiddenProps(!isOpen)}
      style={{ opacity: progress, overflow: 'hidden', height: isOpen ? undefined : shrinking }}
    >
      <Box {...box} onLayout={onLayout}>
        {children}
      </Box>
    </AnimatedView>
  );
}
