import type { ComponentType, Ref } from 'react';
import type { TextInputProps, TextProps } from 'react-native';

/** What a screen can ask of a field that it holds by `ref`. */
export interface TextField {
  focus(): void;
  blur(): void;
  clear(): void;
  isFocused(): boolean;
}

/** Grows with the text size that the owner of the phone has chosen. */
export type TextComponent = ComponentType<TextProps>;
export type TextInputComponent = ComponentType<TextInputProps & { ref?: Ref<TextField> }>;
