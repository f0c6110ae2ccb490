// Web implementation of Lottie: the SVG-only player, lazy-loaded with the first animation.

import type { AnimationItem, LottiePlayer as Player } from 'lottie-web';
import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { LottieComponent } from './types';

const fits = { cover: 'xMidYMid slice', contain: 'xMidYMid meet' } as const;

const canvasStyle: CSSProperties = { width: '100%', height: '100%' };

async function loadPlayer(): Promise<Player> {
  const { default: player } = await import('lottie-web/build/player/lottie_svg');
  return player;
}

const hold = (animation: AnimationItem | undefined, share: number) =>
  animation?.goToAndStop(share * animation.totalFrames, true);

export const Lottie: LottieComponent = ({
  source,
  autoPlay = false,
  loop = true,
  progress,
  resizeMode = 'contain',
  style,
  ref,
}) => {
  const canvas = useRef<HTMLDivElement>(null);
  const animation = useRef<AnimationItem>(undefined);
  /** Asked to play while the player was still on its way. */
  const isWaiting = useRef(false);

  const begin = useEffectEvent(() => {
    if (autoPlay || isWaiting.current) animation.current?.play();
    else if (progress !== undefined) hold(animation.current, progress);
    isWaiting.current = false;
  });

  useEffect(() => {
    let isShown = true;
    loadPlayer().then(
      player => {
        if (!isShown) return;
        animation.current = player.loadAnimation({
          container: canvas.current!,
          renderer: 'svg',
          // The player writes into what it is given.
          animationData: structuredClone(source),
          loop,
          autoplay: false,
          rendererSettings: { preserveAspectRatio: fits[resizeMode] },
        });
        begin();
      },
      error => console.warn('An animation stays still: its player could not be loaded', error),
    );
    return () => {
      isShown = false;
      animation.current?.destroy();
      animation.current = undefined;
    };
  }, [source, loop, resizeMode]);

  useEffect(() => {
    if (progress !== undefined) hold(animation.current, progress);
  }, [progress]);

  useImperativeHandle(ref, () => ({
    play() {
      if (animation.current) animation.current.goToAndPlay(0, true);
      else isWaiting.current = true;
    },
    pause: () => animation.current?.pause(),
    resume: () => animation.current?.play(),
  }));

  return (
    <View style={style} aria-hidden>
      <div ref={canvas} style={canvasStyle} />
    </View>
  );
};
