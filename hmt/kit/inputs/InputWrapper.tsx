// The frame of every input: the label above it, a border that shows its state, and a hint or the error below it.
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { getDisabledOpacity } from '@/hmt/core/host/theme';
import { AnimatableView } from '@/hmt/kit/primitives/AnimatableView';
import { Box } from '@/hmt/kit/primitives/Box';
import type { Gutter } from '@/hmt/kit/style/sizes';
import { hasKeyboardAccessory } from '@/platform/ui/keyboardAccessory';
import { LayoutBoundary } from '@/platform/ui/layoutBoundary';
import { CharacterCount } from './CharacterCount';
import { DashedLine } from './DashedLine';
import { InputLabel, InputSubtext } from './InputCaption';
import { type InputVariant, shouldDisableBorderStates, useInputWrapperStyle } from './inputVariants';

export interface InputFrameProps {
  label?: string;
  /** At the right of the label. */
  labelRightContent?: ReactNode;
  isRequired?: boolean;
  editable?: boolean;
  hasError?: boolean;
  /** A hint, or what is wrong. Null keeps the count away too, as between inputs that are joined. */
  subtext?: string | null;
  variant?: InputVariant;
  /** The room beside the input. */
  paddingHorizontal?: Gutter;
  testID?: string;
}

interface Props extends InputFrameProps {
  children: ReactNode;
  isFocused?: boolean;
  subtextId?: string;
  /** Shown below the input. */
  count?: Pick<ComponentProps<typeof CharacterCount>, 'text' | 'source' | 'maxLength'>;
}

/** A line of the caption with its margin. */
const countHeight = 26;

/** Has room for the highest count and its padding. The caption never grows with the text size. */
const getCountWidth = (maxLength: number) => 16 + 8 * `${maxLength}/${maxLength}`.length;

const borderColors = ['borderColor', 'borderTopColor', 'borderBottomColor'] as const;

export function InputWrapper({ variant = 'default', ...frame }: Props) {
  return variant === 'flat' ? <FlatFrame {...frame} /> : <Frame {...frame} variant={variant} />;
}

function Frame({
  children,
  label,
  labelRightContent,
  isRequired,
  editable = true,
  isFocused,
  hasError,
  subtext,
  subtextId,
  variant = 'default',
  paddingHorizontal = true,
  count,
  testID = '',
}: Props) {
  const border = useInputWrapperStyle({ variant, isFocused, hasError, editable });
  // Without a border at its sides the frame may reach the screen's edges, which its texts must not.
  const inset = variant !== 'box';
  const area = {
    backgroundColor: Color.cardBackground,
    opacity: getDisabledOpacity(!editable),
    paddingHorizontal,
    style: border,
    testID: `${testID}Wrapper`,
  };
  return (
    <Box>
      <InputLabel
        editable={editable}
        isRequired={isRequired}
        label={label}
        paddingLeft={inset}
        rightContent={labelRightContent}
        testID={testID}
      />
      {shouldDisableBorderStates(variant) ? (
        <Box {...area}>{children}</Box>
      ) : (
        <AnimatableView {...area} duration={150} transition={borderColors}>
          {children}
        </AnimatableView>
      )}
      <Box horizontal justifyContent="space-between">
        <Box style={shrinking}>
          <InputSubtext
            hasError={hasError}
            id={subtextId}
            marginTop={8}
            paddingLeft={inset}
            subtext={subtext}
            testID={testID}
          />
        </Box>
        {/* An iPhone has it in the bar above the keyboard. */}
        {count && !hasKeyboardAccessory && (
          <LayoutBoundary height={countHeight} width={getCountWidth(count.maxLength)}>
            <CharacterCount {...count} marginTop={8} paddingRight={16} testID={`${testID}CountSubtext`} />
          </LayoutBoundary>
        )}
      </Box>
    </Box>
  );
}

function FlatFrame({
  children,
  label,
  isRequired,
  editable = true,
  isFocused,
  hasError,
  subtext,
  subtextId,
  testID = '',
}: Props) {
  const border = useInputWrapperStyle({ variant: 'flat', isFocused, hasError, editable });
  return (
    <Box>
      <InputLabel editable={editable} isRequired={isRequired} label={label} testID={testID} />
      {editable ? (
        <AnimatableView
          duration={150}
          paddingBottom={4}
          style={border}
          testID={`${testID}Wrapper`}
          transition={borderColors}
        >
          {children}
        </AnimatableView>
      ) : (
        <>
          {children}
          <DashedLine color={border.borderColor} marginTop={4} thickness={StyleSheet.hairlineWidth} />
        </>
      )}
      <InputSubtext hasError={hasError} id={subtextId} marginTop={8} subtext={subtext} testID={testID} />
    </Box>
  );
}

const shrinking = { flexShrink: 1 };
