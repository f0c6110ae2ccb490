import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { LaunchScreen } from './types';

const note = (error: unknown) => console.warn("The launch screen couldn't be kept or hidden", error);

export const launchScreen: LaunchScreen = {
  keep: () => void preventAutoHideAsync().catch(note),
  hide: () => void hideAsync().catch(note),
};
