// Native implementation of the audio player, on expo-audio.
import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { createExpoPlayer } from './createExpoPlayer';
import type { NativeAudio } from './types';

/** For the lock screen and the background timer, which expo-audio ties to its player. */
export const expoPlayer = createExpoPlayer({ createAudioPlayer, setAudioModeAsync });

export const nativeAudio: NativeAudio = expoPlayer;
