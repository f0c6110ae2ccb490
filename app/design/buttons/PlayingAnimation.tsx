import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useIsScreenFocused } from '@/lib/hooks/useIsScreenFocused';
import { appState } from '@/platform/appState';
import type { AppStateName } from '@/platform/appState/types';
import { Lottie } from '@/platform/ui/lottie';
import type { LottiePlayer } from '@/platform/ui/lottie/types';
import { nowPlayingBars } from './nowPlayingBars';

/**
 * Animated equalizer bars, shown while an item's audio plays. They pause behind other screens: a browser keeps the
 * other tabs rendered, and would lay out the page again for every frame of the bars.
 */
export function PlayingAnimation() {
  const player = useRef<LottiePlayer>(null);
  const isFocused = useIsScreenFocused();
  useEffect(() => {
    if (isFocused) return;
    player.current?.pause();
    return () => player.current?.resume();
  }, [isFocused]);
  const resumeAfterBackground = useEffectEvent(() => {
    if (isFocused) player.current?.play();
  });
  useEffect(() => {
    let last: AppStateName = 'active';
    return appState.subscribe(state => {
      // The phone stops animations in the background and leaves them so.
      if (last !== 'active' && state === 'active') resumeAfterBackground();
      last = state;
    });
  }, []);
  return <Lottie ref={player} source={nowPlayingBars} autoPlay={isFocused} loop style={styles.bars} />;
}

const styles = StyleSheet.create({ bars: { width: 26, height: 26 } });
