// The frame of the detail screens: a picture at the top, and a header that fades in while it scrolls away.
import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useTheme } from '@/hmt/core/host/theme';
import type { ScreenHeaderProps } from '@/hmt/kit/header/ScreenHeader';
import { useHeaderDimensions } from '@/hmt/kit/header/useHeaderDimensions';
import { HeaderTransitionScrollView } from './HeaderTransitionScrollView';
import { HeroImage, useHeroImageHeight } from './HeroImage';

interface Props {
  /** The picture's URL. */
  image?: string | null;
  headerProps?: ScreenHeaderProps;
  /** Where the title starts to fade in when there is no picture. */
  fallbackTransitionHeight?: number;
  /** Fades the title in even without a picture. */
  shouldAlwaysTransitionTitle?: boolean;
  children?: ReactNode;
}

const TRANSITION_LENGTH = 50;

export function HeroImageScreen({
  image,
  headerProps,
  fallbackTransitionHeight = 0,
  shouldAlwaysTransitionTitle = false,
  children,
}: Props) {
  const { white, headerTint } = useTheme().colors;
  const heroHeight = useHeroImageHeight();
  const { height: headerHeight } = useHeaderDimensions(headerProps?.ignoreSafeArea);
  const [scrollY] = useState(() => new Animated.Value(0));
  const [hasFailed, setHasFailed] = useState(false);
  const hasHero = Boolean(image) && !hasFailed;
  // The header is opaque before anything but the picture gets under it.
  const start = hasHero ? heroHeight - headerHeight - TRANSITION_LENGTH : fallbackTransitionHeight;
  const isCovered = useIsBeyond(scrollY, start + TRANSITION_LENGTH / 2);

  const getTransitionConfig = () => {
    const progress = scrollY.interpolate({
      inputRange: [start, start + TRANSITION_LENGTH],
      outputRange: [0, 1],
      extrapolate: 'clamp',
    });
    if (!hasHero) return shouldAlwaysTransitionTitle ? { titleOpacity: progress } : {};
    const iconColor = progress.interpolate({ inputRange: [0, 1], outputRange: [white, headerTint] });
    return { backgroundOpacity: progress, titleOpacity: progress, iconColor };
  };
  return (
    <HeaderTransitionScrollView
      getTransitionConfig={getTransitionConfig}
      headerProps={headerProps}
      scrollY={scrollY}
    >
      {hasHero && <HeroImage image={image ?? ''} isCovered={isCovered} onError={() => setHasFailed(true)} />}
      {children}
    </HeaderTransitionScrollView>
  );
}

function useIsBeyond(scrollY: Animated.Value, offset: number): boolean {
  const [isBeyond, setIsBeyond] = useState(false);
  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => setIsBeyond(value > offset));
    return () => scrollY.removeListener(listener);
  }, [scrollY, offset]);
  return isBeyond;
}
