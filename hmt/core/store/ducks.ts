// Ducks: selectors, actions and reducer of one value that lies in the store where its type says. The reducer of
// "checkin/campus" must be mounted as `campus` inside `checkin`.
import { createSelector, type UnknownAction } from '@reduxjs/toolkit';
import { memoizeByKey } from '@/lib/memoizeByKey';
import { mergeDeep } from './mergeDeep';
import type { ModuleState } from './state';

function createReader<Value>(type: string, initial: Value) {
  // Everything but letters is dropped from each part: "area-1/form" is read at `area`, then
  // `form`. Types that differ only in digits or punctuation therefore read the same place.
  const path = type.split('/').map(part => part.replace(/[^a-z]/gi, ''));
  return (state: ModuleState): Value => {
    let value: unknown = state;
    // A missing parent gives undefined instead of throwing, so a state without the slice reads as
    // the initial value.
    for (const name of path) value = (value as Record<string, unknown> | undefined)?.[name];
    // A stored null also reads as the initial value. For `appError` and `openSwipeable` that is
    // null anyway.
    return (value ?? initial) as Value;
  };
}

/** Reducers by action type. */
const reduce =
  <Value>(initial: Value, reducers: Record<string, (value: Value, payload: never) => Value>) =>
  (value: Value | undefined = initial, { type, payload }: UnknownAction): Value =>
    Object.hasOwn(reducers, type) ? reducers[type]!(value, payload as never) : value;

/**
 * The action's type is the bare `type`, so it must be unique among the ducks. The reducer returns
 * the same value for any other action, which spares subscribers a change.
 */
export function createDuck<Value>(type: string, initial: Value) {
  const selectors = { get: createReader(type, initial) };
  const actions = { set: (value: Value) => ({ type, payload: value }) };
  const reducer = reduce<Value>(initial, { [type]: (_, value: Value) => value });
  return [selectors, actions, reducer] as const;
}

export function createObjectDuck<Value extends object>(type: string, initial = {} as Value) {
  const getAll = createReader(type, initial);
  const mergeType = `${type}/merge`;
  const getField = memoizeByKey((key: keyof Value) => (state: ModuleState) => getAll(state)[key]);
  const selectors = {
    getAll,
    get: getField as <Key extends keyof Value>(key: Key) => (state: ModuleState) => Value[Key],
  };
  const actions = {
    set: (value: Value) => ({ type, payload: value }),
    /** Nested records are merged too. */
    merge: (changes: Partial<Value>) => ({ type: mergeType, payload: changes }),
  };
  const reducer = reduce<Value>(initial, {
    [type]: (_, value: Value) => value,
    // Merging `{ place: { tags: [] } }` into a place with city "A" and tags ["x"] keeps the city
    // and empties the tags. A null change replaces the old value.
    [mergeType]: (value, changes: Partial<Value>) => mergeDeep(value, changes),
  });
  return [selectors, actions, reducer] as const;
}

export type Checklist = Record<string, boolean>;

/**
 * The text must survive the round trip: "12" becomes 12, while "012", "1e3", "1:2" and integers
 * beyond the safe range stay texts, so that no id is altered.
 */
const isWholeNumber = (id: string) => Number.isSafeInteger(Number(id)) && String(Number(id)) === id;

export function createChecklistDuck(type: string, initial: Checklist = {}) {
  const get = createReader(type, initial);
  const types = { reset: `${type}/reset`, toggle: `${type}/toggle`, set: `${type}/set` };
  // `selectedIds` is recomputed only when the checklist object changes, so a component that
  // selects it gets the same array until then. Keys that are whole numbers come first, in
  // ascending order, then the others in the order they were added.
  const selectors = {
    get,
    isSelected: memoizeByKey(
      (id: number | string) =>
        (state: ModuleState): boolean =>
          get(state)[id] ?? false,
    ),
    /** Whole numbers come back as numbers, although a record keeps them as texts. */
    selectedIds: createSelector([get], checklist =>
      Object.keys(checklist)
        .filter(id => checklist[id])
        .map(id => (isWholeNumber(id) ? Number(id) : id)),
    ),
  };
  const actions = {
    replace: (checklist: Checklist) => ({ type, payload: checklist }),
    reset: () => ({ type: types.reset }),
    toggle: (id: number | string) => ({ type: types.toggle, payload: id }),
    set: (id: number | string, value: boolean) => ({ type: types.set, payload: { id, value } }),
  };
  const reducer = reduce<Checklist>(initial, {
    [type]: (_, checklist: Checklist) => checklist,
    // Goes back to the initial ticks, not to an empty list: one that began as `{ start: true }`
    // has `start` ticked again.
    [types.reset]: () => initial,
    // An id that isn't in the record yet counts as unticked, so its first toggle ticks it.
    // Unticked ids stay in the record as false, which is why the selectors filter by value.
    [types.toggle]: (checklist, id: string) => ({ ...checklist, [id]: !checklist[id] }),
    [types.set]: (checklist, { id, value }: { id: string; value: boolean }) => ({
      ...checklist,
      [id]: value,
    }),
  });
  return [selectors, actions, reducer] as const;
}
