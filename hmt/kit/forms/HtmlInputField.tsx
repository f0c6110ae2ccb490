// The rich-text input in the frame that all inputs have.
import { useTheme } from '@/hmt/core/host/theme';
import { type InputFrameProps, InputWrapper } from '@/hmt/kit/inputs/InputWrapper';
import { Box } from '@/hmt/kit/primitives/Box';
import { HtmlInput, type HtmlInputProps } from '@/hmt/kit/richText/HtmlInput';

export interface HtmlInputFieldProps
  extends Omit<HtmlInputProps, 'theme' | 'testID'>,
    Omit<InputFrameProps, 'labelRightContent'> {
  /** For the color of the border. */
  isFocused?: boolean;
}

export function HtmlInputField({
  label,
  isRequired,
  editable,
  isFocused,
  hasError,
  subtext,
  variant,
  paddingHorizontal = 0,
  testID,
  ...input
}: HtmlInputFieldProps) {
  const { colors, isDarkMode } = useTheme();
  const theme = {
    backgroundColor: colors.background,
    characterCountColor: colors.secondaryText,
    iconColor: colors.primaryText,
    iconSelectedColor: colors.primary,
    placeholderTextColor: colors.placeholderText,
    textAreaBackgroundColor: colors.cardBackground,
    textColor: colors.primaryText,
    toolbarBackgroundColor: isDarkMode ? colors.cardBackground : colors.background,
  };
  return (
    <InputWrapper
      editable={editable}
      hasError={hasError}
      isFocused={isFocused}
      isRequired={isRequired}
      label={label}
      paddingHorizontal={paddingHorizontal}
      subtext={subtext}
      testID={testID}
      variant={variant}
    >
      <Box padding>
        <HtmlInput accessibilityLabel={label || input.placeholder} {...input} testID={testID} theme={theme} />
      </Box>
    </InputWrapper>
  );
}
