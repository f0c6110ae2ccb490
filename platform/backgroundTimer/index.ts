// Native implementation of the background timer.
import { expoPlayer } from '@/platform/audio';
import { createProgressTimer } from './createProgressTimer';

export const backgroundTimer = createProgressTimer(expoPlayer.onProgress);
