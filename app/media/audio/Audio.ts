// The phone's own player, with its events turned into the callbacks of one playback.
import { alert } from '@/platform/alert';
import { nativeAudio } from '@/platform/audio';

type Callback = () => void;

/** Those of the current playback; none between a stop and the next play. */
let subscriptions: (() => void)[] = [];

function unsubscribe() {
  for (const end of subscriptions) end();
  subscriptions = [];
}

export const Audio = {
  /** Settles when the player has taken the request. `url` is a remote URL or a "file://" path. */
  playFromUrl(
    url: string,
    onCompletion: Callback,
    onStart: Callback,
    onError: Callback,
    onLostFocus: Callback,
  ) {
    unsubscribe();
    subscriptions = [
      nativeAudio.on('trackStart', onStart),
      nativeAudio.on('trackEnd', onCompletion),
      nativeAudio.on('lostFocus', onLostFocus),
      nativeAudio.on('audioError', () => {
        alert('Unable to play audio', '', [{ text: 'OK' }]);
        Audio.stop().catch(error => console.warn("The audio player couldn't be stopped", error));
        onError();
      }),
    ];
    return nativeAudio.playFromUrl(url);
  },
  stop() {
    unsubscribe();
    return nativeAudio.stop();
  },
  pause: () => nativeAudio.pause(),
  continuePlay: () => nativeAudio.continuePlay(),
  isPlaying: () => nativeAudio.isPlaying(),
  duration: () => nativeAudio.duration(),
  currentTime: () => nativeAudio.currentTime(),
  seekTo: (seconds: number) => nativeAudio.seekTo(seconds),
  canSetRate: () => nativeAudio.canSetRate,
  /** Resolves to whether the player can set rates. */
  async setRate(rate: number) {
    if (nativeAudio.canSetRate) await nativeAudio.setRate(rate);
    return nativeAudio.canSetRate;
  },
};
