// The bar above the keyboard. Only an iPhone has one; elsewhere nothing is rendered.
import { InputAccessoryView, Platform } from 'react-native';
import type { KeyboardAccessoryComponent } from './types';

export const hasKeyboardAccessory = Platform.OS === 'ios';

export const KeyboardAccessory: KeyboardAccessoryComponent = ({ id, children }) =>
  hasKeyboardAccessory ? <InputAccessoryView nativeID={id}>{children}</InputAccessoryView> : null;
