// A field with a date or a time of day, which opens the system's picker.
import { Color } from '@/hmt/core/host/colors';
import { Cell } from '@/hmt/kit/cells/Cell';
import {
  formatDate,
  formatISO8601Date,
  formatISO8601DateTime,
  formatWallClockDateTime,
  parseISOString,
} from '@/hmt/kit/format/dates';
import { type InputFrameProps, InputWrapper } from '@/hmt/kit/inputs/InputWrapper';
import { TextInputHeight } from '@/hmt/kit/inputs/inputHeights';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { useToggle } from '@/lib/hooks/useToggle';
import { DatePickerModal, type DatePickerModalProps } from './DatePickerModal';

export const datePickerFormats = { date: 'MMMM d, yyyy', time: 'p' } as const;

type Mode = keyof typeof datePickerFormats;
export type DateValue = Date | string | null | undefined;

type PickerOptions = Pick<DatePickerModalProps, 'minimumDate' | 'maximumDate' | 'minuteInterval'>;
type FrameOptions = Pick<
  InputFrameProps,
  'label' | 'labelRightContent' | 'editable' | 'variant' | 'subtext' | 'hasError' | 'isRequired'
>;

export interface DateFieldProps extends PickerOptions, FrameOptions {
  /** An ISO 8601 text or a date. */
  value?: DateValue;
  /** Gets a text if the value is one, and a date otherwise. */
  onChange(value: Date | string): void;
  /** Adds a button that has to empty the value. */
  onClear?: () => void;
  placeholder?: string;
  mode?: Mode;
  /** The test ID of the row that opens the picker. */
  testID?: string;
}

const hasOffset = (text: string) => /T.*(Z|[+-]\d\d:?\d\d)$/i.test(text);

/** In the form of the value that it replaces. */
function formatPicked(date: Date, mode: Mode, previous: DateValue): Date | string {
  if (!previous || typeof previous !== 'string') return date;
  if (mode === 'date') return formatISO8601Date(date);
  return hasOffset(previous) ? formatISO8601DateTime(date) : formatWallClockDateTime(date);
}

export function DateField({
  value,
  onChange,
  onClear,
  label = '',
  placeholder = '',
  mode = 'date',
  editable = true,
  minimumDate,
  maximumDate,
  minuteInterval,
  labelRightContent,
  testID,
  ...frame
}: DateFieldProps) {
  const [isOpen, open, close] = useToggle();
  // Empty for a text that can't be parsed, too.
  const text = formatDate(value, datePickerFormats[mode]);
  const date = value && text ? parseISOString(value) : undefined;
  const clearButton = onClear && (
    <TextButton
      disabled={!date}
      // In line with the label.
      marginBottom={10}
      onPress={onClear}
      padding={0}
      testID="clearLabel"
      text="Clear"
      textColor={Color.primary}
      textType="text10"
      zIndex={9999}
    />
  );
  return (
    <>
      <InputWrapper
        {...frame}
        editable={editable}
        label={label}
        labelRightContent={clearButton || labelRightContent}
        paddingHorizontal={0}
        testID={testID}
      >
        <Cell
          accessibilityLabel={[label, text || placeholder].filter(Boolean).join(': ')}
          activeType="opacity"
          height={TextInputHeight.InlineHeight}
          onPress={editable ? open : undefined}
          rightIcon="ChevronDown"
          rightIconDiameter={20}
          testID={testID}
          text={text || placeholder}
          textColor={date ? undefined : Color.disabledText}
          textType="body"
        />
      </InputWrapper>
      <DatePickerModal
        accessibilityLabel={label || (mode === 'time' ? 'Time' : 'Date')}
        date={date}
        isVisible={isOpen}
        maximumDate={maximumDate}
        minimumDate={minimumDate}
        minuteInterval={minuteInterval}
        mode={mode}
        onChange={picked => {
          close();
          if (picked) onChange(formatPicked(picked, mode, value));
        }}
      />
    </>
  );
}
