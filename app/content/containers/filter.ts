// The `filter` slice: the containers by which the user has filtered each list. Persisted.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { Analytics } from '@/app/core/analytics/analytics';
import { searchActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState, Thunk } from '@/app/core/store/state';
import { ContainerDao } from '@/app/storage/content/ContainerDao';
import { serializePromise } from '@/lib/async/serializePromise';
import { ChainedError } from '@/lib/errors/chainedError';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { Storage } from '@/platform/keyValue/keys';
import type { KeyValue } from '@/platform/keyValue/types';
import { isPlainRecord } from '@/platform/savedState/records';

/** The chosen filter containers by the uuid of the list's container, the last one first. */
export type FilterState = Record<string, string[]>;

declare module '@/app/core/store/state' {
  interface RootState {
    filter: FilterState;
  }
}

const filterSelected = createAction(
  types.SELECT_FILTER,
  (parent: string, child: string, selected: boolean) => ({ payload: { parent, child, selected } }),
);
const filterCleared = createAction(types.CLEAR_FILTER, (parent: string) => ({ payload: { parent } }));
const filtersRead = createAction(types.INIT_FILTERS, (filters: FilterState) => ({ payload: { filters } }));

function choose(chosen: string[] | undefined, child: string, selected: boolean): string[] {
  const others = (chosen ?? []).filter(uuid => uuid !== child);
  return selected ? [child, ...others] : others;
}

export const filterReducer = createReducer<FilterState>({}, on =>
  on
    .addCase(filterSelected, (state, { payload: { parent, child, selected } }) => {
      state[parent] = choose(state[parent], child, selected);
    })
    .addCase(filterCleared, (state, { payload }) => {
      state[payload.parent] = [];
    })
    .addCase(filtersRead, (_, { payload }) => payload.filters),
);

const noFilters: string[] = [];

export const getFilters = (state: RootState, uuid: string): string[] => state.filter[uuid] ?? noFilters;

export const selectFilter =
  (parentUuid: string, childUuid: string, selected: boolean): Thunk<void> =>
  (dispatch, _, { storage }) => {
    reportChoice(childUuid, selected);
    changeStored(storage, ({ [parentUuid]: chosen, ...others }) =>
      chosen || selected ? { ...others, [parentUuid]: choose(chosen, childUuid, selected) } : others,
    );
    dispatch(filterSelected(parentUuid, childUuid, selected));
  };

export const clearFilter =
  (parentUuid: string): Thunk<void> =>
  (dispatch, _, { storage }) => {
    changeStored(storage, ({ [parentUuid]: _cleared, ...others }) => others);
    dispatch(filterCleared(parentUuid));
  };

/** Brings back what was chosen before the restart. */
export const initFilters =
  (): Thunk<Promise<void>> =>
  async (dispatch, _, { storage }) => {
    const filters = await inTurn(() => readStored(storage));
    if (filters) dispatch(filtersRead(filters));
  };

async function reportChoice(uuid: string, selected: boolean) {
  const [container] = (await new ContainerDao().getContainer(uuid)) ?? [];
  if (!container) return;
  Analytics.saveEvent({
    event: 'SelectFilter',
    attributes: { UUID: uuid, State: String(selected), Name: container.name, Type: container.type },
  });
}

/** Each change starts from what the one before has written. */
const inTurn = serializePromise(<Result>(work: () => Promise<Result>) => work()) as <Result>(
  work: () => Promise<Result>,
) => Promise<Result>;

function changeStored(storage: KeyValue, change: (filters: FilterState) => FilterState) {
  inTurn(async () => {
    const filters = change((await readStored(storage)) ?? {});
    if (Object.keys(filters).length > 0) await storage.setItem(Storage.FILTERS, JSON.stringify(filters));
    else await storage.removeItem(Storage.FILTERS);
  }).catch(error => sendManualRaygun(new ChainedError(error, "The chosen filters can't be saved")));
}

async function readStored(storage: KeyValue): Promise<FilterState | undefined> {
  try {
    const text = await storage.getItem(Storage.FILTERS);
    return text === null ? undefined : checked(JSON.parse(text));
  } catch (error) {
    sendManualRaygun(new ChainedError(error, "The stored filters can't be read"));
    return undefined;
  }
}

function checked(filters: unknown): FilterState {
  const isList = (value: unknown) => Array.isArray(value) && value.every(uuid => typeof uuid === 'string');
  if (!isPlainRecord(filters) || !Object.values(filters).every(isList))
    throw new Error('They are no filters');
  return filters as FilterState;
}
