import type { ComponentRef, ComponentType, Ref } from 'react';
import type { Text as BaseText, TextInput as BaseTextInput, TextInputProps, TextProps } from 'react-native';

/** Grows with the text size that the owner of the phone has chosen. */
export type TextComponent = ComponentType<TextProps & { ref?: Ref<ComponentRef<typeof BaseText>> }>;

/** What a screen holds of a field: `focus()`, `blur()`, `clear()`, `isFocused()`. */
export type TextField = ComponentRef<typeof BaseTextInput>;

/** A text that is kept outside of React, such as a form's. */
export interface TextSource {
  get(): string;
  subscribe(listener: () => void): () => void;
}

interface OwnInputProps {
  ref?: Ref<TextField>;
  /** Replaces `value`. The input follows this text by itself, so that a keystroke re-renders nothing around it. */
  source?: TextSource;
}

export type TextInputComponent = ComponentType<TextInputProps & OwnInputProps>;

/** How much larger than usual the owner of the phone wants texts. */
export type GetTextSize = () => number;

/** Gives the HTML pages of the app the typeface of its own texts. */
export type PageFontCss = string;
