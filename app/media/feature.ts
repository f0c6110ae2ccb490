import type { Feature } from '../shell/feature';
import { audioPlayerReducer } from './audioPlayer';
import { subscribeToCastEvents } from './castEvents';

export const mediaFeature: Feature = {
  slices: { audio_player: audioPlayerReducer },
  saved: { audio_player: { keep: ['rate'] } },
  onStart: subscribeToCastEvents,
};
