import type { EmitterSubscription, KeyboardEvent, KeyboardEventName } from 'react-native';
import type { ScreenKeyboard } from './types';

export type KeyboardEventListener = (event: KeyboardEvent) => void;

export interface NativeKeyboard {
  dismiss(): void;
  addListener(name: KeyboardEventName, listener: KeyboardEventListener): Pick<EmitterSubscription, 'remove'>;
}

const removing =
  (...subscriptions: Pick<EmitterSubscription, 'remove'>[]) =>
  () => {
    for (const subscription of subscriptions) subscription.remove();
  };

export const createKeyboard = (
  native: NativeKeyboard,
  os: string,
  getWindowHeight: () => number,
): ScreenKeyboard => ({
  dismiss: () => native.dismiss(),
  subscribe: ({ willShow, willHide }) =>
    os === 'ios'
      ? removing(
          native.addListener('keyboardWillShow', ({ endCoordinates }) => willShow(endCoordinates.height)),
          native.addListener('keyboardWillHide', willHide),
        )
      : // Android only reports afterwards, and its `height` leaves out the navigation bar.
        removing(
          native.addListener('keyboardDidShow', ({ endCoordinates }) =>
            willShow(Math.max(0, getWindowHeight() - endCoordinates.screenY)),
          ),
          native.addListener('keyboardDidHide', willHide),
        ),
  subscribeToVisibility: listener =>
    removing(
      native.addListener('keyboardDidShow', () => listener(true)),
      native.addListener('keyboardDidHide', () => listener(false)),
    ),
});
