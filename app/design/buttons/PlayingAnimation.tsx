import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { appState } from '@/platform/appState';
import type { AppStateName } from '@/platform/appState/types';
import { Lottie } from '@/platform/ui/lottie';
import type { LottiePlayer } from '@/platform/ui/lottie/types';
import { nowPlayingBars } from './nowPlayingBars';

/** Animated equalizer bars, shown while an item's audio plays. */
export function PlayingAnimation() {
  const player = useRef<LottiePlayer>(null);
  useEffect(() => {
    let last: AppStateName = 'active';
    return appState.subscribe(state => {
      // The phone stops animations in the background and leaves them so.
      if (last !== 'active' && state === 'active') player.current?.play();
      last = state;
    });
  }, []);
  return <Lottie ref={player} source={nowPlayingBars} autoPlay loop style={styles.bars} />;
}

const styles = StyleSheet.create({ bars: { width: 26, height: 26 } });
