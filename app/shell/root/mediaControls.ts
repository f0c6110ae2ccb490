// Connects the lock-screen media controls to the audio player.

import type { AppDispatch } from '@/app/core/store/state';
import {
  audioControlCloseNotification,
  audioControlPause,
  audioControlPlay,
  audioControlSkipBackward,
  audioControlSkipForward,
  audioControlUpdatePlaybackPosition,
} from '@/app/media/audio/audioPlayer';
import { mediaControls } from '@/platform/mediaControls';

export function wireUpMusicControlEvents(dispatch: AppDispatch): (() => void)[] {
  const skipForward = () => dispatch(audioControlSkipForward('MusicControlSkipForward'));
  const skipBackward = () => dispatch(audioControlSkipBackward('MusicControlSkipBackward'));
  return [
    mediaControls.on('play', () => dispatch(audioControlPlay('MusicControl'))),
    mediaControls.on('pause', () => dispatch(audioControlPause('MusicControl'))),
    mediaControls.on('skipForward', skipForward),
    mediaControls.on('skipBackward', skipBackward),
    mediaControls.on('nextTrack', skipForward),
    mediaControls.on('previousTrack', skipBackward),
    mediaControls.on('closeNotification', () => dispatch(audioControlCloseNotification())),
    mediaControls.on('seek', position => {
      dispatch(audioControlUpdatePlaybackPosition(position, 'MusicControlSeeking')).catch(error =>
        console.warn("The audio position couldn't be changed", error),
      );
    }),
  ];
}
