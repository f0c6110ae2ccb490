// The store's actions that a home card can take.
import { bindActionCreators } from '@reduxjs/toolkit';
import { Analytics } from '@/app/core/analytics/analytics';
import type { AppDispatch } from '@/app/core/store/state';
import { audioControlPause, playAudio } from '@/app/media/audio/audioPlayer';
import { openVideoModal } from '@/app/media/video/openVideoModal';
import type { VideoModalParams } from '@/app/navigation/navigation';
import { updateCardEvent, updateCardItemProperties } from './cardActions';

export const createCardActions = (dispatch: AppDispatch) => ({
  ...bindActionCreators(
    { playAudio, pauseAudio: audioControlPause, updateCardEvent, updateCardItemProperties },
    dispatch,
  ),
  openVideoModal(params: VideoModalParams) {
    dispatch(openVideoModal(params));
  },
  sendVideoEvent(uuid: string, isPlaying: boolean) {
    const event = isPlaying ? 'VideoPlaying' : 'VideoPaused';
    Analytics.saveEvent({ event, attributes: { Source: 'dynamic', UUID: uuid } });
  },
});
