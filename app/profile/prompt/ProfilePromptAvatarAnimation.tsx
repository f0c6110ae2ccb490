import { useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { getRGBFromHex } from '@/app/design/tokens/colorMath';
import { useMount } from '@/lib/hooks/useMount';
import { Lottie } from '@/platform/ui/lottie';
import type { LottiePlayer } from '@/platform/ui/lottie/types';
import { avatarSize, createAvatarAnimation } from './avatarAnimation';

const slideInMs = 500;

/** An avatar in the church's color. It plays once, after the popup has slid in. */
export function ProfilePromptAvatarAnimation({ color }: { color: string }) {
  const player = useRef<LottiePlayer>(null);
  const source = useMemo(() => createAvatarAnimation(getRGBFromHex(color)), [color]);
  useMount(() => {
    const timer = setTimeout(() => player.current?.play(), slideInMs);
    return () => clearTimeout(timer);
  });
  return <Lottie ref={player} loop={false} source={source} style={styles.avatar} />;
}

const styles = StyleSheet.create({ avatar: { ...avatarSize, maxWidth: '100%', marginVertical: 30 } });
