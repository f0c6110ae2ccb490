import { Text as ToolkitText, TextInput as ToolkitTextInput } from 'react-native';
import type { TextComponent, TextInputComponent } from './types';

export const Text: TextComponent = ToolkitText;
export const TextInput: TextInputComponent = ToolkitTextInput;
