// In a browser: a date input, inline or in the simulated phone's dialog.
import { useState } from 'react';
import { showDialog } from '@/platform/alert/showDialog.web';
import './datePicker.css';
import { fromDayText, toDayText } from './dayText';
import type { DateChoice, DatePickerProps, OpenDateDialog } from './types';

const getInputProps = ({ value, minimumDate, maximumDate }: Omit<DateChoice, 'label'>) => ({
  type: 'date',
  required: true,
  defaultValue: toDayText(value),
  min: minimumDate ? toDayText(minimumDate) : '',
  // Without a limit, browsers take years of six digits.
  max: maximumDate ? toDayText(maximumDate) : '9999-12-31',
});

const readDate = (input: HTMLInputElement) => (input.validity.valid ? fromDayText(input.value) : undefined);

/** The input is uncontrolled: a year passes through 0001, 0019 and 0199 while it is typed. */
export function DatePicker({ label, colorScheme, onChange, ...dates }: DatePickerProps) {
  const [inputProps] = useState(() => getInputProps(dates));
  const [problem, setProblem] = useState('');
  return (
    <div className="date-field inline" style={{ colorScheme }}>
      <input
        {...inputProps}
        aria-label={label}
        onChange={({ currentTarget: input }) => {
          setProblem(input.validationMessage);
          onChange(readDate(input));
        }}
      />
      <output>{problem}</output>
    </div>
  );
}

export const openDateDialog: OpenDateDialog = ({ label, ...dates }) =>
  new Promise(resolve => {
    const input = Object.assign(document.createElement('input'), getInputProps(dates), { ariaLabel: label });
    const problem = document.createElement('output');
    const field = Object.assign(document.createElement('label'), { className: 'date-field' });
    field.append(input, problem);

    const dialog = showDialog(label, undefined, [
      { text: 'Cancel', style: 'cancel', onPress: () => resolve(undefined) },
      { text: 'OK', onPress: () => resolve(readDate(input)) },
    ]);
    const [, ok] = dialog.querySelectorAll('button');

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
