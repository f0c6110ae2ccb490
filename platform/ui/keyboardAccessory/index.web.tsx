// A browser's keyboard has no room for a bar of ours.
import type { KeyboardAccessoryComponent } from './types';

export const hasKeyboardAccessory = false;

export const KeyboardAccessory: KeyboardAccessoryComponent = () => null;
