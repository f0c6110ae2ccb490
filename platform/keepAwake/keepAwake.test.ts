import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { KeepAwakeAndroid } from '.';

test.each([
  [true, 'true'],
  [false, 'false'],
])('the choice %s holds now and for the next start', async (on, text) => {
  KeepAwakeAndroid.setKeepScreenOn(on);
  expect(await KeepAwakeAndroid.getKeepScreenOn()).toBe(text);
  expect(await getItemFromStorage(Storage.KEEP_AWAKE)).toBe(text);
});
