/*
 * Runs the module's store against a fake key-value storage, from saving and restoring to thunks,
 * toasts and ducks. `open` creates a store and waits until it is restored; opening another on the
 * same storage stands for a restart of the app. The storage is emptied before each test, so
 * entries pass only between stores of one test. The ducks are tested as plain functions, with
 * states built by hand at the path that their type names.
 */
import type { ModuleApi } from '@/hmt/core/api/types';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { createModuleStore } from './createModuleStore';
import { createChecklistDuck, createObjectDuck } from './ducks';
import {
  notificationActions,
  notificationSelectors,
  showErrorNotification,
  showSuccessNotification,
} from './notification';
import { resetAppState } from './reset';
import { flagsActions, flagsSelectors } from './smallSlices';
import type { ModuleState, ModuleThunk } from './state';
import { viewHistoryActions, viewHistorySelectors } from './viewHistory';

const open = async () => {
  const { store, persistor } = createModuleStore({
    apiFactory: () => ({ name: 'api' }) as unknown as ModuleApi,
  });
  // Yields to promises only, so restoring has to finish without a timer. It must also set
  // `isRestored` when it fails, or this loop would never end.
  while (!store.getState().session.isRestored) await Promise.resolve();
  return { ...store, save: persistor.save };
};

beforeEach(() => fakeKeyValue.reset());
afterEach(() => jest.useRealTimers());

test('the history and the flags outlive a restart, and a reset empties them for good', async () => {
  const first = await open();
  // Eleven ids overfill the history, which holds ten, so 1 falls out. Pushing 2 again moves it to
  // the front instead of listing it twice.
  for (const id of [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 2]) {
    first.dispatch(viewHistoryActions.pushItem('individualGroups', id));
  }
  first.dispatch(flagsActions.toggle('hasPromptedForCheckinPhoto'));
  // Awaited, so that the entry is written before the second store reads it.
  await first.save();

  const second = await open();
  const history = () => viewHistorySelectors.getKey('individualGroups')(second.getState());
  expect(history()).toEqual([2, 11, 10, 9, 8, 7, 6, 5, 4, 3]);
  expect(flagsSelectors.isSelected('hasPromptedForCheckinPhoto')(second.getState())).toBe(true);
  second.dispatch(resetAppState());
  // Saving after the reset overwrites the old entry; the third store would otherwise bring the
  // history back.
  await second.save();
  const { viewHistory, flags } = (await open()).getState();
  expect([viewHistory, flags]).toEqual([{ individualGroups: [] }, { hasPromptedForCheckinPhoto: false }]);
});

test('an unreadable cache gives an empty history', async () => {
  // The JSON breaks off before its closing braces, so it can't be parsed.
  fakeKeyValue.entries.set('HMTReduxCache', '{"version":1,"slices":{"viewHistory":"{"');
  expect((await open()).getState().viewHistory).toEqual({ individualGroups: [] });
});

test('thunks get the client, and their failures are reported once and reach the caller', async () => {
  const { dispatch, getState } = await open();
  // Mocked to count the reports: the rejected and the throwing thunk make two, and the successful
  // one adds none.
  const sendCrashReport = jest.spyOn(AppConfig, 'sendCrashReport').mockImplementation();
  const greet =
    (name: string): ModuleThunk<Promise<string>> =>
    async (_dispatch, _getState, api) =>
      `${name} and ${(api as unknown as { name: string }).name}`;
  expect(await dispatch(greet, 'Ada')).toBe('Ada and api');

  const fail = (): ModuleThunk<Promise<never>> => () => Promise.reject(new Error('disk full'));
  // A rejection is reported and still reaches the caller, unlike the synchronous throw below,
  // which gives undefined.
  await expect(dispatch(fail)).rejects.toThrow('disk full');
  expect(getState().appError).toBe('disk full');
  const throwNow = (): ModuleThunk<number> => () => {
    throw new Error('at once');
  };
  expect([dispatch(throwNow), getState().appError]).toEqual([undefined, 'at once']);
  expect(sendCrashReport).toHaveBeenCalledTimes(2);
  sendCrashReport.mockRestore();
});

test('each toast stays for its own time, with its own options only', async () => {
  const { dispatch, getState } = await open();
  // Switched on before the first toast, so that its dismissal runs on the fake clock.
  jest.useFakeTimers();
  const toast = () => notificationSelectors.getNotification(getState());
  dispatch(showSuccessNotification, 'Saved', { bottomOffset: 56 });
  jest.advanceTimersByTime(3000);
  // Shown at 3000 ms for 7000, so it leaves at 10000. The first toast's timer, due at 5000, must
  // be cancelled, or it would hide this one early.
  dispatch(showErrorNotification, 'Not sent', { duration: 7000 });
  jest.advanceTimersByTime(6999);
  // At 9999 ms the toast is still there, and the first one's `bottomOffset` of 56 hasn't carried
  // over.
  expect(toast()).toEqual({ isVisible: true, text: 'Not sent', type: 1 });
  jest.advanceTimersByTime(1);
  expect(toast()).toEqual({ isVisible: false, text: 'Not sent', type: 1 });
  dispatch(notificationActions.dismiss());
});

test('ducks', () => {
  const [object, objectActions, objectReducer] = createObjectDuck('area-1/form', {
    error: null as object | null,
    place: { city: 'A', tags: ['x'] },
  });
  const form = objectReducer(
    undefined,
    objectActions.merge({ place: { tags: [] } as never, error: { type: 'E' } }),
  );
  // The form lies under `area`, because the digit and the hyphen of "area-1" don't count in the
  // path.
  const state = { area: { form } } as unknown as ModuleState;
  expect(object.getAll(state)).toEqual({ error: { type: 'E' }, place: { city: 'A', tags: [] } });
  expect(objectReducer(form, objectActions.merge({ error: null })).error).toBeNull();
  // With no slice in the state, the field comes from the initial value.
  expect(object.get('error')({} as ModuleState)).toBeNull();

  const [list, listActions, listReducer] = createChecklistDuck('list', { start: true });
  const actions = [
    listActions.toggle('abc'),
    listActions.set(12, true),
    listActions.set('1:2', true),
    listActions.toggle('start'),
  ];
  // The explicit undefined is the seed, so the first call starts from `{ start: true }`. Without
  // it `reduce` would take the first action for the state.
  const checked = actions.reduce(listReducer, undefined as never);
  const stateOfList = { list: checked } as unknown as ModuleState;
  // 12 was added after "abc" but comes first, as whole-number keys do, and it is a number again.
  // `start` was toggled off, so it is missing.
  expect(list.selectedIds(stateOfList)).toEqual([12, 'abc', '1:2']);
  expect([list.isSelected(12)(stateOfList), list.isSelected('start')(stateOfList)]).toEqual([true, false]);
  expect(listReducer(checked, listActions.reset())).toEqual({ start: true });
});
