/*
 * Runs the date fields from the press on the row to the value that the holder gets, with fakes for
 * the device, the clock and Android's dialog. `open` renders a field, presses it and lets the
 * pending promises finish. The tests take Android's way unless they set another system, and what
 * they expect of times depends on the zone in which they run.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import * as z from 'zod/mini';
import { defaultTheme } from '@/hmt/core/host/theme';
import { renderInModule } from '@/hmt/kit/renderInModule.fake';
import { Form } from '@/lib/forms/Form';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeDateDialog } from '@/platform/ui/datePicker/index.fake';
import { DateField, type DateFieldProps, type DateValue } from './DateField';
import { FormDateField } from './FormDateField';

const onChange = jest.fn();
/**
 * The dialog answers through a promise. The async `act` lets that settle, along with the timers
 * and the state updates that follow.
 */
const pass = () => act(async () => jest.advanceTimersByTime(1000));

async function open(props: Partial<DateFieldProps>) {
  const result = renderInModule(<DateField label="Starts" onChange={onChange} testID="start" {...props} />);
  fireEvent.press(screen.getByTestId('start'));
  await pass();
  return result;
}

/**
 * Months count from 0, so this is 1 July, at 18:30 local time.
 */
const supper = new Date(2024, 6, 1, 18, 30);

beforeEach(() => {
  jest.clearAllMocks();
  // The clock stands still at `supper`, so a picker without a date has a known start.
  jest.useFakeTimers({ now: supper });
  fakeDevice.reset();
  fakeDateDialog.reset();
});
afterEach(() => jest.useRealTimers());

// The old value decides the form of the new one: a date or nothing gives a date, and a text gives
// a text. In time mode, a text with an offset gets one back and a text without stays without.
// 21:30Z is shown as 6:30 PM, which holds in a zone three hours behind UTC. "soon" can't be parsed
// and shows the placeholder, but is still a text.
test.each<[DateValue, 'date' | 'time', shown: string, changed: Date | string]>([
  [supper, 'date', 'July 1, 2024', new Date(2024, 6, 5, 19, 45)],
  ['2024-07-01', 'date', 'July 1, 2024', '2024-07-05'],
  ['2024-07-01T18:30:00', 'time', '6:30 PM', '2024-07-05T19:45:00.000'],
  ['2024-07-01T21:30:00Z', 'time', '6:30 PM', '2024-07-05T19:45:00.000-03:00'],
  [null, 'date', 'Choose', new Date(2024, 6, 5, 19, 45)],
  ['soon', 'date', 'Choose', '2024-07-05'],
])('the %s shows its %s as "%s", and a choice gives its form', async (value, mode, shown, changed) => {
  // Has to be set before `open`, which already waits for the answer.
  fakeDateDialog.answer = new Date(2024, 6, 5, 19, 45);
  await open({ mode, placeholder: 'Choose', value });
  expect(screen.getByText(shown)).toBeTruthy();
  expect(onChange.mock.calls).toEqual([[changed]]);
});

test('Android’s dialog gets the limits, and a cancelled one changes nothing and can be opened again', async () => {
  const maximumDate = new Date(2024, 7, 1);
  await open({
    maximumDate,
    minimumDate: new Date(2024, 6, 3),
    minuteInterval: 15,
    mode: 'time',
    value: supper,
  });
  // The value was 1 July, before the minimum, so the dialog starts from 3 July.
  expect(fakeDateDialog.opened).toEqual([
    {
      label: 'Starts',
      maximumDate,
      minimumDate: new Date(2024, 6, 3),
      minuteInterval: 15,
      mode: 'time',
      value: new Date(2024, 6, 3),
    },
  ]);
  expect(onChange).not.toHaveBeenCalled();
  // This time the dialog fails instead of being cancelled. A second entry in `opened` proves that
  // the cancel had closed the field's picker, as only a new mount opens a dialog.
  fakeDateDialog.answer = new Error('There is no activity');
  fireEvent.press(screen.getByTestId('start'));
  await pass();
  expect(fakeDateDialog.opened).toHaveLength(2);
});

test('an iPhone’s wheels start within the limits, and only "Done" saves them', async () => {
  fakeDevice.set({ os: 'ios' });
  const minimumDate = new Date(2024, 6, 3);
  await open({ minimumDate, value: supper });
  const press = async (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }));
    await pass();
  };
  const wheels = () => screen.getByTestId('datePicker');
  expect(wheels().props.value).toEqual(minimumDate);
  // Changes only the sheet's own selection, which "Cancel" then drops.
  fireEvent(wheels(), 'change', new Date(2024, 6, 9));
  await press('Cancel');
  expect(onChange).not.toHaveBeenCalled();

  await act(async () => fireEvent.press(screen.getByTestId('start')));
  await pass();
  // The wheels report undefined for an entry that is no valid date. "Done" is blocked until the
  // next change brings one.
  fireEvent(wheels(), 'change', undefined);
  expect(screen.getByRole('button', { name: 'Done' })).toBeDisabled();
  fireEvent(wheels(), 'change', new Date(2024, 6, 4));
  await press('Done');
  expect(onChange.mock.calls).toEqual([[new Date(2024, 6, 4)]]);
  expect(screen.queryByTestId('datePicker')).toBeNull();
});

test('a form’s date says what is wrong before it is touched, but not as an error', async () => {
  const validationSchema = z.object({ date: z.string().check(z.minLength(1, 'Date is required')) });
  const form = (suppressErrors = false) => (
    <Form initialValues={{ date: '' }} onSubmit={jest.fn()} validationSchema={validationSchema}>
      <FormDateField name="date" suppressErrors={suppressErrors} testID="date" />
    </Form>
  );
  const { rerender } = renderInModule(form());
  const message = () => screen.queryByText('Date is required');
  // The empty initial value breaks the rule at once, so the message is there, but in the colour of
  // an ordinary subtext.
  expect(message()).toHaveStyle({ color: defaultTheme.colors.secondaryText });
  rerender(form(true));
  expect(message()).toBeNull();
});
