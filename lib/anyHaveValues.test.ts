import { anyHaveValues } from './anyHaveValues';

test('a record has a value if one of its fields has', () => {
  expect(anyHaveValues('', null, { street: '', city: undefined })).toBe(false);
  expect(anyHaveValues('', { street: '', city: 'Halifax' })).toBe(true);
});
