import type { ComponentRef, ComponentType, Ref } from 'react';
import type {
  TextInputProps,
  TextProps,
  Text as ToolkitText,
  TextInput as ToolkitTextInput,
} from 'react-native';

/** Grows with the text size that the owner of the phone has chosen. */
export type TextComponent = ComponentType<TextProps & { ref?: Ref<ComponentRef<typeof ToolkitText>> }>;

/** What a screen holds of a field: `focus()`, `blur()`, `clear()`, `isFocused()`. */
export type TextField = ComponentRef<typeof ToolkitTextInput>;
export type TextInputComponent = ComponentType<TextInputProps & { ref?: Ref<TextField> }>;

/** How much larger than usual the owner of the phone wants texts. */
export type GetTextSize = () => number;
