// The module's text input, in the frame that all inputs have.
import { memo, type ReactNode, useId, useState } from 'react';
import type { KeyboardTypeOptions, TextInputProps } from 'react-native';
import { useTheme } from '@/hmt/core/host/theme';
import { Box } from '@/hmt/kit/primitives/Box';
import { convertToInt } from '@/lib/convertToInt';
import { LayoutBoundary } from '@/platform/ui/layoutBoundary';
import { TextInput } from '@/platform/ui/text';
import type { TextSource } from '@/platform/ui/text/types';
import { newUuid } from '@/platform/uuid';
import { CharacterCount } from './CharacterCount';
import { type InputFrameProps, InputWrapper } from './InputWrapper';
import { TextInputHeight } from './inputHeights';
import { KeyboardAccessoryBar } from './KeyboardAccessoryBar';
import { useFocusState, useInputStyle, useOnContentSizeChange } from './textInputHooks';
import { type TextInputRef, useImperativeTextInputRef } from './textInputRef';

const numberKeyboards = ['numeric', 'number-pad', 'decimal-pad'] as const;
type NumberKeyboard = (typeof numberKeyboards)[number];

interface ChangeHandlers<Value> {
  onChangeText?: (value: Value) => void;
  /** Runs before the next field gets the focus. */
  onSubmitEditing?: (value: Value) => void;
}

/** With a number keyboard the handlers get whole numbers, or an empty text if there is none. */
export type TextFieldTyping =
  | ({ keyboardType: NumberKeyboard } & ChangeHandlers<number | ''>)
  | ({ keyboardType?: Exclude<KeyboardTypeOptions, NumberKeyboard> } & ChangeHandlers<string>);

type OwnProps = 'keyboardType' | 'onChangeText' | 'onSubmitEditing' | 'value' | 'editable' | 'testID';

/** All props but those that depend on the keyboard. */
export interface TextFieldOptions
  extends Omit<TextInputProps, OwnProps>,
    Omit<InputFrameProps, 'labelRightContent'> {
  value?: string | number | null;
  /** Replaces `value`. */
  source?: TextSource;
  /** Gets the focus after this one. */
  nextField?: TextInputRef;
  /** The height of an empty multi-line input. */
  minHeight?: number;
  /** Gets the height of the content, as far as it is shown. */
  onHeightChange?: (height: number) => void;
  leftContent?: ReactNode;
  rightContent?: ReactNode;
  /** In place of the count, in the bar above an iPhone's keyboard. */
  keyboardLeftContent?: ReactNode;
  /** Leaves out the whole bar. Where the count is below the input, it stays. */
  hideCloseButton?: boolean;
  inputRef?: TextInputRef;
}

export type TextFieldProps = TextFieldOptions & TextFieldTyping;

const isNumberKeyboard = (type?: KeyboardTypeOptions) => numberKeyboards.includes(type as NumberKeyboard);

export const TextField = memo(function TextField({
  value,
  source,
  onChangeText,
  onSubmitEditing,
  onFocus,
  onBlur,
  nextField,
  returnKeyType,
  label,
  isRequired,
  subtext,
  hasError,
  paddingHorizontal,
  variant = 'default',
  editable = true,
  multiline = false,
  minHeight = TextInputHeight.SingleLineHeight,
  onHeightChange,
  maxLength,
  leftContent,
  rightContent,
  keyboardLeftContent,
  hideCloseButton = false,
  inputRef,
  style,
  testID,
  ...input
}: TextFieldProps) {
  const theme = useTheme();
  const ref = useImperativeTextInputRef(inputRef);
  const { isFocused, handleFocus, handleBlur } = useFocusState({ onFocus, onBlur });
  const { hasMultipleLines, onContentSizeChange } = useOnContentSizeChange({ onHeightChange, multiline });
  const subtextId = useId();
  const [accessoryId] = useState(newUuid);
  const startsAtTop = multiline && minHeight > TextInputHeight.SingleLineHeight;
  const row = useInputStyle({
    variant,
    multiline,
    minHeight,
    hasMultipleLines,
    hasLeftContent: Boolean(leftContent),
    hasRightContent: Boolean(rightContent),
    style,
  });

  const convert = (text: string) =>
    (isNumberKeyboard(input.keyboardType) ? convertToInt(text, '') : text) as never;
  const text = typeof value === 'string' ? value : '';
  const count = maxLength === undefined ? undefined : { text, source, maxLength };

  // A style from outside may change it.
  const hasFixedHeight = !multiline && !style;
  const textInput = (
    <TextInput
      accessibilityLabel={label || input.placeholder}
      // Only browsers know these.
      aria-describedby={subtext ? subtextId : undefined}
      aria-invalid={hasError}
      aria-required={isRequired}
      {...input}
      ref={ref}
      allowFontScaling={false}
      editable={editable}
      inputAccessoryViewID={hideCloseButton ? '' : accessoryId}
      keyboardAppearance={theme.isDarkMode ? 'dark' : 'light'}
      maxLength={maxLength}
      multiline={multiline}
      onBlur={handleBlur}
      onChangeText={editable ? text => onChangeText?.(convert(text)) : undefined}
      onContentSizeChange={onContentSizeChange}
      onFocus={handleFocus}
      onSubmitEditing={({ nativeEvent }) => {
        onSubmitEditing?.(convert(nativeEvent.text));
        nextField?.current?.focus();
      }}
      placeholderTextColor={theme.colors.placeholderText}
      returnKeyType={nextField ? 'next' : returnKeyType}
      source={source}
      style={row.style}
      testID={testID}
      textAlignVertical={startsAtTop ? 'top' : undefined}
      value={value === undefined ? undefined : String(value ?? '')}
    />
  );

  return (
    <InputWrapper
      count={subtext === null ? undefined : count}
      editable={editable}
      hasError={hasError}
      isFocused={isFocused}
      isRequired={isRequired}
      label={label}
      paddingHorizontal={paddingHorizontal}
      subtext={subtext}
      subtextId={subtextId}
      testID={testID}
      variant={variant}
    >
      <Box alignItems={startsAtTop ? 'flex-start' : 'center'} horizontal>
        {leftContent && (
          <Box center height={row.height} zIndex={1}>
            {leftContent}
          </Box>
        )}
        {hasFixedHeight ? <LayoutBoundary height={row.height}>{textInput}</LayoutBoundary> : textInput}
        {rightContent && (
          <Box center height={row.height}>
            {rightContent}
          </Box>
        )}
      </Box>
      {!hideCloseButton && (
        <KeyboardAccessoryBar
          id={accessoryId}
          leftContent={keyboardLeftContent ?? (count && <CharacterCount {...count} />)}
        />
      )}
    </InputWrapper>
  );
});
