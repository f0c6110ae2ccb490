import { useSyncExternalStore } from 'react';
import { Text as BaseText, TextInput as BaseTextInput, PixelRatio, useWindowDimensions } from 'react-native';
import type { GetTextSize, PageFontCss, TextComponent, TextInputComponent } from './types';

export const Text: TextComponent = BaseText;

const subscribeToNothing = () => () => {};

/** On phones, React Native re-renders its input with every keystroke anyway. */
export const TextInput: TextInputComponent = ({ source, ...input }) => {
  const text = useSyncExternalStore(source?.subscribe ?? subscribeToNothing, () => source?.get());
  return <BaseTextInput {...input} {...(source && { value: text })} />;
};

export const getTextSize: GetTextSize = () => PixelRatio.getFontScale();

export const pageFontCss: PageFontCss = 'body { font-family: system-ui, sans-serif; }';

/** Re-renders when the user changes it. */
export const useTextSize: GetTextSize = () => useWindowDimensions().fontScale;
