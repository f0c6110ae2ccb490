import { PixelRatio, Text as ToolkitText, TextInput as ToolkitTextInput } from 'react-native';
import type { GetTextSize, TextComponent, TextInputComponent } from './types';

export const Text: TextComponent = ToolkitText;
export const TextInput: TextInputComponent = ToolkitTextInput;

export const getTextSize: GetTextSize = () => PixelRatio.getFontScale();
