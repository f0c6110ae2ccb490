import { Keyboard } from 'react-native';
import type { ScreenKeyboard } from './types';

export const keyboard: ScreenKeyboard = {
  dismiss: () => Keyboard.dismiss(),
  subscribe({ willShow, willHide }) {
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) => willShow(endCoordinates.height)),
      Keyboard.addListener('keyboardWillHide', willHide),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  },
};
