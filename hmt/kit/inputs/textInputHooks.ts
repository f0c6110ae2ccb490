import { useState } from 'react';
import type { StyleProp, TextInputProps, TextStyle } from 'react-native';
import { useTheme } from '@/hmt/core/host/theme';
import { isAndroid } from '@/hmt/kit/style/platform';
import { Size } from '@/hmt/kit/style/sizes';
import { textStyles } from '@/hmt/kit/style/textStyles';
import { TextInputHeight } from './inputHeights';
import type { InputVariant } from './inputVariants';

type FocusHandlers = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

export function useFocusState({ onFocus, onBlur }: FocusHandlers) {
  const [isFocused, setIsFocused] = useState(false);
  const handleFocus: TextInputProps['onFocus'] = event => {
    onFocus?.(event);
    setIsFocused(true);
  };
  const handleBlur: TextInputProps['onBlur'] = event => {
    onBlur?.(event);
    setIsFocused(false);
  };
  return { isFocused, handleFocus, handleBlur };
}

interface GrowthOptions {
  /** Gets the height of the content, up to the height from which the input scrolls. */
  onHeightChange?: (height: number) => void;
  multiline?: boolean;
}

export function useOnContentSizeChange({ onHeightChange, multiline = false }: GrowthOptions) {
  const [hasMultipleLines, setHasMultipleLines] = useState(false);
  const onContentSizeChange: TextInputProps['onContentSizeChange'] = ({ nativeEvent }) => {
    const { height } = nativeEvent.contentSize;
    onHeightChange?.(Math.min(height, TextInputHeight.MaxHeight));
    if (multiline) setHasMultipleLines(height > TextInputHeight.SingleLineHeight);
  };
  return { hasMultipleLines, onContentSizeChange };
}

interface StyleOptions {
  variant: InputVariant;
  multiline: boolean;
  minHeight: number;
  hasMultipleLines: boolean;
  hasLeftContent: boolean;
  hasRightContent: boolean;
  style?: StyleProp<TextStyle>;
}

/** The height of the input's row, and the input's style. */
export function useInputStyle({
  variant,
  multiline,
  minHeight,
  hasMultipleLines,
  hasLeftContent,
  hasRightContent,
  style,
}: StyleOptions): { height: number; style: StyleProp<TextStyle> } {
  const { colors } = useTheme();
  const height = variant === 'flat' ? TextInputHeight.FlatHeight : TextInputHeight.InlineHeight;
  // Around several lines the room is a margin, so that they don't scroll into it.
  const inset = hasMultipleLines
    ? { paddingVertical: 0, marginVertical: isAndroid() ? 12 : Size.md }
    : { paddingVertical: Size.md };
  const size = multiline
    ? { minHeight, maxHeight: TextInputHeight.MaxHeight, ...inset }
    : { height, paddingVertical: 0 };
  const own: TextStyle = {
    ...size,
    flex: 1,
    // A browser's input would rather push its neighbors out than shrink.
    minWidth: 0,
    color: colors.primaryText,
    paddingLeft: hasLeftContent ? Size.sm : 0,
    paddingRight: hasRightContent ? Size.sm : 0,
  };
  return { height, style: [own, textStyles.body, style] };
}
