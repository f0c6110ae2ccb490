// Native implementation of media controls: they belong to the audio player, so nothing is emitted until it
// plays.
import { createMediaControls } from './createMediaControls';

export const mediaControls = createMediaControls();
