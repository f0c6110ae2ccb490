// Native implementation of media controls. expo-audio acts on a press itself and reports none, so nothing is emitted:
// the store follows the player's events.
import { expoPlayer } from '@/platform/audio';
import { createMediaControls } from './createMediaControls';

export const mediaControls = createMediaControls(lockScreen => expoPlayer.showLockScreen(lockScreen));
