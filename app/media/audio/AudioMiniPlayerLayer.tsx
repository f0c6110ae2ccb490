// The mini player's place above the tab bar. It loads nothing until there is audio.
import { lazyLayer } from '@/app/core/lazy/lazyLayer';
import { useAppSelector } from '@/app/core/store/hooks';
import { getUiPlayer } from './audioPlayer';

export const LazyAudioMiniPlayer = lazyLayer(
  async () => (await import('./miniPlayer/AudioMiniPlayer')).AudioMiniPlayer,
);

export function AudioMiniPlayerLayer() {
  const uiPlayer = useAppSelector(getUiPlayer);
  // The key starts each audio at position 0.
  return uiPlayer && <LazyAudioMiniPlayer key={uiPlayer.audioFileUrl} />;
}
