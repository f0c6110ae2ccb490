import { Dimensions, Keyboard, Platform } from 'react-native';
import { createKeyboard } from './createKeyboard';

export const keyboard = createKeyboard(Keyboard, Platform.OS, () => Dimensions.get('window').height);
