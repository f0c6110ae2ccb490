import { type EmitterSubscription, Keyboard } from 'react-native';
import type { ScreenKeyboard } from './types';

const removing =
  (...subscriptions: EmitterSubscription[]) =>
  () => {
    for (const subscription of subscriptions) subscription.remove();
  };

export const keyboard: ScreenKeyboard = {
  dismiss: () => Keyboard.dismiss(),
  subscribe: ({ willShow, willHide }) =>
    removing(
      Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) => willShow(endCoordinates.height)),
      Keyboard.addListener('keyboardWillHide', willHide),
    ),
  subscribeToVisibility: listener =>
    removing(
      Keyboard.addListener('keyboardDidShow', () => listener(true)),
      Keyboard.addListener('keyboardDidHide', () => listener(false)),
    ),
};
