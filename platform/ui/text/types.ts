import type { ComponentRef, ComponentType, Ref } from 'react';
import type { Text as BaseText, TextInput as BaseTextInput, TextInputProps, TextProps } from 'react-native';

/** Grows with the text size that the owner of the phone has chosen. */
export type TextComponent = ComponentType<TextProps & { ref?: Ref<ComponentRef<typeof BaseText>> }>;

/** What a screen holds of a field: `focus()`, `blur()`, `clear()`, `isFocused()`. */
export type TextField = ComponentRef<typeof BaseTextInput>;
export type TextInputComponent = ComponentType<TextInputProps & { ref?: Ref<TextField> }>;

/** How much larger than usual the owner of the phone wants texts. */
export type GetTextSize = () => number;
