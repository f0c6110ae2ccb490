import { forIosOnly } from './forIosOnly';
import { fakeUserDefaults, UserDefaults } from './index.fake';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['ios', '1.0.0', 0],
  ['android', undefined, 2],
])('on %s a stored text reads %s, with %i warnings', async (os, text, warnings) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  fakeUserDefaults.reset();
  const defaults = forIosOnly(os, UserDefaults);
  defaults.setObjectForKey('1.0.0', 'shell_version');
  expect(await defaults.stringForKey('shell_version')).toBe(text);
  expect(warn).toHaveBeenCalledTimes(warnings);
});
