import {
  PixelRatio,
  Text as ToolkitText,
  TextInput as ToolkitTextInput,
  useWindowDimensions,
} from 'react-native';
import type { GetTextSize, TextComponent, TextInputComponent } from './types';

export const Text: TextComponent = ToolkitText;
export const TextInput: TextInputComponent = ToolkitTextInput;

export const getTextSize: GetTextSize = () => PixelRatio.getFontScale();

/** Re-renders when the user changes it. */
export const useTextSize: GetTextSize = () => useWindowDimensions().fontScale;
