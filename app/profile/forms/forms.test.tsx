import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { isAnyFormChanged } from '@/app/navigation/changedForms';
import { useForm } from '@/lib/forms/hooks';
import { Text } from '@/platform/ui/text';
import { BasicInfoFields } from './BasicInfoFields';
import { basicInfoSchema } from './rules';
import { TextForm } from './TextForm';

const valid = { firstName: 'Ines', lastName: 'Roth', emailAddress: 'ines@example.org' };
const labels = { firstName: 'FIRST NAME', lastName: 'LAST NAME', emailAddress: 'EMAIL ADDRESS' };
const tooLong = 'Please enter no more than 100 characters';
const onSubmit = jest.fn();
beforeEach(() => onSubmit.mockClear());

function Buttons() {
  const { dirty, isValid, reset, submitForm } = useForm();
  return (
    <>
      <Text onPress={submitForm}>Save</Text>
      <Text onPress={reset}>Reset</Text>
      <Text>{`${dirty ? 'changed' : 'unchanged'}, ${isValid ? 'valid' : 'invalid'}`}</Text>
    </>
  );
}

const form = (initialValues: Record<keyof typeof valid, string | null>) => (
  <TextForm initialValues={initialValues} isSubmitting={false} onSubmit={onSubmit} schema={basicInfoSchema}>
    <BasicInfoFields color="#008080" />
    <Buttons />
  </TextForm>
);

const field = (name: keyof typeof valid) => screen.getByLabelText(labels[name]);
const write = (name: keyof typeof valid, text: string) =>
  act(async () => fireEvent.changeText(field(name), text));
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

test.each([
  ['firstName', '  ', 'Please fill in your first name.'],
  ['lastName', 'x'.repeat(100), undefined],
  ['lastName', 'x'.repeat(101), tooLong],
  ['lastName', '😀'.repeat(51), tooLong],
  ['emailAddress', '', 'Please fill in your email address.'],
  ['emailAddress', 'x'.repeat(101), 'Please enter a valid email address.'],
  ['emailAddress', `${'x'.repeat(100)}@example.org`, tooLong],
  ['emailAddress', " zoë.o'neil+app@example.org ", undefined],
] as const)('validates %s, case %#, and shows the error once it is touched', async (name, text, error) => {
  render(form(valid));
  await write(name, text);
  expect(screen.getByText(`changed, ${error ? 'invalid' : 'valid'}`)).toBeTruthy();
  expect(screen.queryByText(/^Please/)).toBeNull();
  await act(async () => fireEvent(field(name), 'blur'));
  expect(screen.queryByText(/^Please/)?.props.children).toBe(error);
});

test('a submit shows every error and sends nothing, then sends the trimmed values and what has changed', async () => {
  render(form({ ...valid, lastName: null }));
  expect(screen.getByText('unchanged, valid')).toBeTruthy();
  await press('Save');
  expect(screen.getByText('Please fill in your last name.')).toBeTruthy();
  expect(onSubmit).not.toHaveBeenCalled();
  expect(isAnyFormChanged()).toBe(false);
  await write('lastName', ' Roth ');
  expect(isAnyFormChanged()).toBe(true);
  await press('Save');
  expect(onSubmit.mock.calls).toEqual([[valid, { lastName: 'Roth' }]]);
  expect(field('lastName').props.value).toBe(' Roth ');
});

test('a reset takes the latest stored values, and forgets errors and touches', async () => {
  render(form(valid));
  await write('firstName', '');
  await press('Save');
  screen.rerender(form({ ...valid, lastName: 'Lund' }));
  expect(field('lastName').props.value).toBe('Roth');
  await press('Reset');
  expect(screen.getByText('unchanged, valid')).toBeTruthy();
  expect([field('firstName').props.value, field('lastName').props.value]).toEqual(['Ines', 'Lund']);
  await write('firstName', '');
  expect(screen.queryByText(/^Please/)).toBeNull();
  await write('firstName', 'Ines');
  expect(screen.getByText('unchanged, valid')).toBeTruthy();
});
