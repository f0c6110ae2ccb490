import { getItemFromStorage, removeItemFromStorage, setItemInStorage } from '.';
import { fakeKeyValue } from './index.fake';

afterEach(() => {
  fakeKeyValue.reset();
  jest.restoreAllMocks();
});

test('keeps a text until it is removed', async () => {
  expect(await getItemFromStorage('FILTERS')).toBeNull();
  await setItemInStorage('FILTERS', '[]');
  expect(await getItemFromStorage('FILTERS')).toBe('[]');
  await removeItemFromStorage('FILTERS');
  expect(await getItemFromStorage('FILTERS')).toBeNull();
});

test('a store that fails is logged, and the caller goes on', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  fakeKeyValue.failing = {
    getItem: new Error('no reading'),
    setItem: new Error('disk full'),
    removeItem: new Error('locked'),
  };

  expect(await getItemFromStorage('FILTERS')).toBeNull();
  await setItemInStorage('FILTERS', '[]');
  await removeItemFromStorage('FILTERS');

  expect(log.mock.calls).toEqual([['no reading'], ['disk full'], ['locked']]);
});
