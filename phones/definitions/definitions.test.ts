/*
 * Checks the readers of native definitions against the packages that are really installed, so an
 * update of a package can break these tests without a change here. The definitions are read once,
 * and the tests share them without changing them. They look up functions and modules by platform,
 * pass argument lists to checkExpoCall, and give JavaScript's error messages to explainMissing.
 */
import { checkExpoCall } from './checkExpoCall';
import { explainMissing } from './explainMissing';
import { readDefinitions } from './readDefinitions';

const definitions = readDefinitions();
const { expo, codegen } = definitions;

/**
 * Is undefined if the function wasn't found or its parameters couldn't be read, so either case
 * fails the comparison.
 */
const namesOf = (functions: Record<string, { parameters?: { name: string }[] }>, name: string) =>
  functions[name]?.parameters?.map(parameter => parameter.name);

// Each package writes its definitions in another way.
test.each([
  ['described, with a promise', 'ExpoKeepAwake', undefined, 'activate', ['tag']],
  ['described, of a class', 'ExpoAudio', 'AudioPlayer', 'pause', []],
  ['annotated', 'ExpoHaptics', undefined, 'selectionAsync', []],
  ['annotated, of a class', 'ExpoSQLite', 'NativeDatabase', 'prepareSync', ['statement', 'source']],
] as const)('reads a function that is %s from both languages', (_, module, type, name, parameters) => {
  for (const os of ['android', 'ios'] as const) {
    const definition = expo[os][module]!;
    expect(namesOf((type ? definition.classes[type]! : definition).functions, name)).toEqual(parameters);
  }
});

test('knows which modules a platform implements', () => {
  expect(codegen.android.modules).toHaveProperty('ToastAndroid');
  expect(codegen.ios.modules).not.toHaveProperty('ToastAndroid');
  expect(codegen.ios.modules).toHaveProperty('ActionSheetManager');
});

test('accepts only the arguments that a function declares', () => {
  const set = expo.android.ExpoSecureStore!.functions.setValueWithKeySync!;
  expect(checkExpoCall(set, ['value', 'key', {}])).toBeUndefined();
  expect(checkExpoCall(set, [null, 'key', {}])).toBeUndefined();
  // In order: no arguments, one too few, a number for a `String?`, and one too many.
  for (const wrong of [[], ['value', 'key'], ['value', 1, {}], ['value', 'key', {}, {}]]) {
    expect(checkExpoCall(set, wrong)).toBe(
      'it takes (value: String?, key: String?, options: SecureStoreOptions)',
    );
  }
});

test('names the function that a misspelled call meant, and its file', () => {
  // `setBadgeCountAsyn` has 17 letters, so up to 17 / 6, about 2.8, may differ; here it is one.
  // `select` has six and allows one, which no declared function meets.
  const explain = (message: string) => explainMissing(message, definitions, 'ios');
  expect(explain('TypeError: (0 , _notifications.setBadgeCountAsyn) is not a function')).toMatch(
    /BadgeModule\.swift declares ExpoBadgeModule\.setBadgeCountAsync/,
  );
  expect(explain('TypeError: row.select is not a function')).toBeUndefined();
});
