import type { Feature } from '@/app/core/store/feature';
import { audioPlayerReducer } from './audioPlayer';
import { audioPlayerSaga } from './audioPlayerSaga';
import { subscribeToCastEvents } from './castEvents';

export const mediaFeature: Feature = {
  slices: { audio_player: audioPlayerReducer },
  saved: { audio_player: { keep: ['rate'] } },
  sagas: [audioPlayerSaga],
  onStart: subscribeToCastEvents,
};
