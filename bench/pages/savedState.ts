// Browser side of the persistence benchmark: saves and restores one small slice beside a megabyte of others.
import { configureStore, createAction, createReducer } from '@reduxjs/toolkit';
import { timed } from '@/bench/support/inPage';
import { keyValue } from '@/platform/keyValue';
import { savedState } from '@/platform/savedState';

/**
 * Measures saving and restoring a Redux state in which either one small slice or all slices have
 * changed. Each store has the small slice beside four large ones, all kept under the key `bench`.
 * `prepare` has to run first: it sets the store that the saves use and writes the state that
 * `restore` and `parse` read.
 */
const touch = createAction('TOUCH');
const touchAll = createAction('TOUCH_ALL');

const megabyte = 1024 * 1024;
const largeSlices = ['one', 'two', 'three', 'four'];

const records = (bytes: number) =>
  Array.from({ length: bytes / 128 }, (_, index) => ({
    uuid: `${index}`.padStart(36, '0'),
    name: `An entry with the number ${index}`.padEnd(56, '.'),
  }));

const small = createReducer({ count: 0 }, on => {
  // The small slice answers both actions and the large ones only `TOUCH_ALL`, so after `TOUCH` the
  // large slices are still the same objects.
  for (const change of [touch, touchAll]) {
    on.addCase(change, state => {
      state.count += 1;
    });
  }
});

const large = () =>
  createReducer({ count: 0, records: records(megabyte / largeSlices.length) }, on => {
    on.addCase(touchAll, state => {
      state.count += 1;
    });
  });

function createStore() {
  const reducer = { small, ...Object.fromEntries(largeSlices.map(name => [name, large()])) };
  const slices = Object.fromEntries(Object.keys(reducer).map(name => [name, 'whole' as const]));
  return configureStore({
    reducer,
    middleware: defaults => defaults({ serializableCheck: false, immutableCheck: false }),
    // The first enhancer is the outermost, so this one wraps a store that already has its
    // middleware.
    enhancers: defaults => defaults().prepend(savedState({ key: 'bench', version: 1, slices })),
  });
}

let store: ReturnType<typeof createStore>;

export async function prepare() {
  store = createStore();
  await store.savedState.restore();
  store.dispatch(touchAll());
  await store.savedState.save();
}

const saveAfter = (change: { type: string }) => {
  // The change is made before the clock starts, so only the saving is timed.
  store.dispatch(change);
  return timed(() => store.savedState.save());
};

export const saveSmall = () => saveAfter(touch());
export const saveAll = () => saveAfter(touchAll());

export const restore = () => {
  // A new store starts from its initial state, and making its records is left out of the time.
  const next = createStore();
  return timed(() => next.savedState.restore());
};

/** The least that a start with this state takes: its text read from the same place, and parsed. */
export const parse = () => timed(async () => JSON.parse((await keyValue.getItem('bench')) ?? ''));
