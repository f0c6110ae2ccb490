// Hook that slides a sheet up and down. `isOpen` may change mid-slide; its value when the slide ends wins.
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { motion } from '@/platform/ui/animation/motion';
import { STANDARD_CURVE } from './standardCurve';

const openBackdrop = 0.8;

export function useSlide(isOpen: boolean, height: number) {
  const [place, setPlace] = useState<'down' | 'sliding' | 'up'>('down');
  const [backdropOpacity] = useState(() => new Animated.Value(0));
  /** How far the sheet is below its open place. */
  const [offset] = useState(() => new Animated.Value(height));

  const arrive = useEffectEvent((isUp: boolean) => {
    if (isUp && isOpen) return setPlace('up');
    // Also for a sheet that was closed on its way up: the next opening renders these values before it slides.
    backdropOpacity.setValue(0);
    offset.setValue(height);
    setPlace('down');
  });

  const slide = useEffectEvent((isUp: boolean) => {
    setPlace('sliding');
    backdropOpacity.setValue(isUp ? 0 : openBackdrop);
    offset.setValue(isUp ? height : 0);
    Animated.parallel([
      Animated.timing(backdropOpacity, { toValue: isUp ? openBackdrop : 0, duration: 250, ...motion }),
      Animated.timing(offset, {
        toValue: isUp ? 0 : height,
        duration: 500,
        easing: STANDARD_CURVE,
        ...motion,
      }),
    ]).start(() => arrive(isUp));
  });

  useEffect(() => {
    if (place === 'down' && isOpen) slide(true);
    if (place === 'up' && !isOpen) slide(false);
  }, [place, isOpen]);

  return { isShown: isOpen || place !== 'down', backdropOpacity, offset };
}
