import { Text as BaseText, TextInput as BaseTextInput, PixelRatio, useWindowDimensions } from 'react-native';
import type { GetTextSize, TextComponent, TextInputComponent } from './types';

export const Text: TextComponent = BaseText;
export const TextInput: TextInputComponent = BaseTextInput;

export const getTextSize: GetTextSize = () => PixelRatio.getFontScale();

/** Re-renders when the user changes it. */
export const useTextSize: GetTextSize = () => useWindowDimensions().fontScale;
