import { getExtraProps } from './keyboard';

test.each([
  ['android', { keyboardType: 'email-address', autoCapitalize: 'none' }, 'email-address'],
  ['android', { keyboardType: 'phone-pad' }, 'phone-pad'],
  ['android', { keyboardType: 'email-address', autoCapitalize: 'words' }, undefined],
  ['android', { keyboardType: 'default' }, undefined],
  ['ios', { keyboardType: 'email-address', autoCapitalize: 'words' }, 'email-address'],
] as const)('on %s, %j opens %s', (platform, props, keyboard) => {
  expect(getExtraProps(props, platform).keyboardType).toBe(keyboard);
});

test('a longest text of 0 sets no limit', () => {
  expect(getExtraProps({ maxLength: 0 }, 'ios')).not.toHaveProperty('maxLength');
});
