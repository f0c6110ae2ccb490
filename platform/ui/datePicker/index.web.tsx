// In a browser: a date or time input, inline or in the simulated phone's dialog.
import { useState } from 'react';
import { showDialog } from '@/platform/alert/showDialog.web';
import './datePicker.css';
import { fromDayText, fromTimeText, toDayText, toTimeText } from './dateTexts';
import type { DateChoice, DatePickerProps, OpenDateDialog } from './types';

type Dates = Omit<DateChoice, 'label'>;

function getInputProps({ mode, value, minimumDate, maximumDate, minuteInterval = 1 }: Dates) {
  if (mode !== 'time') {
    return {
      type: 'date',
      required: true,
      defaultValue: toDayText(value),
      min: minimumDate ? toDayText(minimumDate) : '',
      // Without a limit, browsers take years of six digits.
      max: maximumDate ? toDayText(maximumDate) : '9999-12-31',
    };
  }
  const toLimit = (limit: Date | undefined, otherwise: string) =>
    limit && toDayText(limit) === toDayText(value) ? toTimeText(limit) : otherwise;
  return {
    type: 'time',
    required: true,
    defaultValue: toTimeText(value),
    // Without it, the steps would begin at the value, such as 23:59.
    min: toLimit(minimumDate, '00:00'),
    max: toLimit(maximumDate, ''),
    // In seconds.
    step: String(minuteInterval * 60),
  };
}

function readDate({ validity, value: text }: HTMLInputElement, { mode, value }: Dates) {
  if (!validity.valid) return undefined;
  return mode === 'time' ? fromTimeText(text, value) : fromDayText(text, value);
}

/** The input is uncontrolled: a year passes through 0001, 0019 and 0199 while it is typed. */
export function DatePicker({ label, colorScheme, onChange, testID, ...dates }: DatePickerProps) {
  const [inputProps] = useState(() => getInputProps(dates));
  const [problem, setProblem] = useState('');
  return (
    <div className="date-field inline" data-testid={testID} style={{ colorScheme }}>
      <input
        {...inputProps}
        aria-label={label}
        onChange={({ currentTarget: input }) => {
          setProblem(input.validationMessage);
          onChange(readDate(input, dates));
        }}
      />
      <output>{problem}</output>
    </div>
  );
}

export const openDateDialog: OpenDateDialog = ({ label, ...dates }, signal) =>
  new Promise(resolve => {
    const input = Object.assign(document.createElement('input'), getInputProps(dates), { ariaLabel: label });
    const problem = document.createElement('output');
    const field = Object.assign(document.createElement('label'), { className: 'date-field' });
    field.append(input, problem);

    const dialog = showDialog(label, undefined, [
      { text: 'Cancel', style: 'cancel', onPress: () => resolve(undefined) },
      { text: 'OK', onPress: () => resolve(readDate(input, dates)) },
    ]);
    const [cancel, ok] = dialog.querySelectorAll('button');
    signal?.addEventListener('abort', () => cancel?.click());

    input.oninput = () => {
      problem.value = input.validationMessage;
      ok?.toggleAttribute('disabled', !input.validity.valid);
    };
    input.onkeydown = event => {
      if (event.key !== 'Enter') return;
      // Otherwise the key would also press the button that gets the focus back.
      event.preventDefault();
      ok?.click();
    };
    dialog.lastElementChild?.before(field);
    input.focus();
  });
