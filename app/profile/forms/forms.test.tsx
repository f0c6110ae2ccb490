import { act, renderHook } from '@testing-library/react-native';
import { basicInfoSchema } from './rules';
import { getShownError, useFormRecord } from './useFormRecord';

const valid = { firstName: 'Ines', lastName: 'Roth', emailAddress: 'ines@example.org' };
const tooLong = 'Please enter no more than 100 characters';

function setUp(initialValues: Record<keyof typeof valid, string | null> = valid) {
  const onSubmit = jest.fn();
  const { result } = renderHook(() =>
    useFormRecord({ schema: basicInfoSchema, initialValues, onSubmit, isSubmitting: false }),
  );
  const run = (what: (form: typeof result.current) => void) => act(async () => what(result.current));
  return { result, run, onSubmit };
}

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
  const { result, run } = setUp();
  await run(form => form.setFieldValue(name, text));
  expect([result.current.isValid, getShownError(result.current, name)]).toEqual([!error, undefined]);
  await run(form => form.setFieldTouched(name));
  expect(getShownError(result.current, name)).toBe(error);
});

test('a submit shows every error and sends nothing, then sends the trimmed values', async () => {
  const { result, run, onSubmit } = setUp({ ...valid, lastName: null });
  expect(result.current).toMatchObject({ isValid: true, values: { lastName: '' } });
  await run(form => form.handleSubmit());
  expect(getShownError(result.current, 'lastName')).toBe('Please fill in your last name.');
  expect(onSubmit).not.toHaveBeenCalled();
  await run(form => form.setFieldValue('lastName', ' Roth '));
  await run(form => form.handleSubmit());
  expect(onSubmit.mock.calls).toEqual([[valid]]);
  expect(result.current).toMatchObject({ dirty: true, values: { lastName: ' Roth ' } });
});

test('is dirty only while a value differs, and a reset forgets errors and touches', async () => {
  const { result, run } = setUp();
  await run(form => form.setFieldValue('firstName', 'Ine'));
  expect(result.current.dirty).toBe(true);
  await run(form => form.setFieldValue('firstName', 'Ines'));
  expect(result.current.dirty).toBe(false);
  await run(form => form.setFieldValue('firstName', ''));
  await run(form => form.handleSubmit());
  await run(form => form.resetForm({ ...valid, lastName: 'Lund' }));
  expect(result.current).toMatchObject({
    dirty: false,
    isValid: true,
    values: { ...valid, lastName: 'Lund' },
  });
  expect(result.current.touched).toEqual({});
});
