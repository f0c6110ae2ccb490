// Single-line text input for forms.
import { useRef } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, type TextStyle, View } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { useMount } from '@/lib/hooks/useMount';
import { DeviceUtil } from '@/platform/device';
import { LayoutBoundary } from '@/platform/ui/layoutBoundary';
import { TextInput, useTextSize } from '@/platform/ui/text';
import type { TextField, TextSource } from '@/platform/ui/text/types';
import { getExtraProps, type KeyboardProps, KeyboardType, ReturnKeyType } from './keyboard';

type PassedOn =
  | 'accessibilityLabel'
  | 'autoComplete'
  | 'autoFocus'
  | 'onBlur'
  | 'onChangeText'
  | 'onFocus'
  | 'onKeyPress'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'textContentType'
  | 'value';

export interface FormInputProps extends KeyboardProps, Pick<TextInputProps, PassedOn> {
  /** The form's name for the value. */
  name?: string;
  /** Replaces `value`. */
  source?: TextSource;
  /** Gets the field once it exists. */
  setRef?: (field: TextField) => void;
  /** The color of the line under a valid value. */
  color?: string;
  valid?: boolean;
  /** Anything truthy turns the line red, also under a valid value. The row around the field shows the text. */
  error?: unknown;
  /** The id of the view with that text. */
  errorId?: string;
  disabled?: boolean;
  /** Leaves room for the row's clear button. */
  clearable?: boolean;
  textStyle?: StyleProp<TextStyle>;
  returnKeyType?: ReturnKeyType;
  /** Whether an `InputRow` treats it as a text field. */
  input?: boolean;
}

export function FormInput({
  name,
  setRef,
  color = Colors.BLUE,
  valid,
  error,
  errorId,
  disabled = false,
  clearable,
  textStyle,
  keyboardType = KeyboardType.DEFAULT,
  autoCapitalize,
  maxLength,
  returnKeyType = ReturnKeyType.DONE,
  placeholder,
  accessibilityLabel,
  ...field
}: FormInputProps) {
  const styles = useThemedStyles(createStyles);
  const { text } = useTheme().themeColors;
  const ref = useRef<TextField>(null);
  // Larger text makes the line higher.
  const hasOrdinaryText = useTextSize() <= 1 && !textStyle;
  useMount(() => {
    if (ref.current) setRef?.(ref.current);
  });
  return (
    <View style={[styles.line, valid && { borderBottomColor: color }, !!error && styles.lineInError]}>
      <LayoutBoundary height={hasOrdinaryText ? lineHeight - lineWidth : undefined}>
        <TextInput
          {...field}
          {...getExtraProps({ keyboardType, autoCapitalize, maxLength }, DeviceUtil.os)}
          ref={ref}
          accessibilityLabel={accessibilityLabel ?? (placeholder || name?.replaceAll('_', ' '))}
          // Only browsers know these two.
          aria-invalid={!!error}
          aria-describedby={error ? errorId : undefined}
          autoCorrect={false}
          editable={!disabled}
          maxFontSizeMultiplier={mostGrowth}
          placeholder={placeholder}
          placeholderTextColor={text.placeholder}
          returnKeyType={returnKeyType}
          spellCheck={false}
          style={[styles.text, textStyle, disabled && styles.disabled, clearable && styles.clearable]}
          underlineColorAndroid="transparent"
        />
      </LayoutBoundary>
    </View>
  );
}

/** A field has one line, and its name must fit as the placeholder. */
const mostGrowth = 1.5;

const lineHeight = 40;
const lineWidth = 1;

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    line: {
      minHeight: lineHeight,
      borderBottomWidth: lineWidth,
      borderBottomColor: background.separator,
    },
    lineInError: { borderBottomColor: text.error },
    text: {
      ...getFontStyleForWeight(Fonts.weight.semibold),
      flexGrow: 1,
      paddingHorizontal: 0,
      paddingVertical: 8,
      fontSize: Fonts.size.large,
      color: text.primary,
    },
    disabled: { color: text.disabled },
    clearable: { marginRight: 30 },
  });
