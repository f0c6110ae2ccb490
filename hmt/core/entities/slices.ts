// The two slices of the entity modules: the records, and what the requests for them are doing.
import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import type { ModuleState } from '@/hmt/core/store/state';
import type { EntityTables } from './normalize';
import { shareUnchanged } from './shareUnchanged';
import { ApiStatus, defaultModuleState, type EntityId, type ModuleMeta, type Paging } from './status';

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    /** Records by schema key and id. */
    entities: EntityTables;
    /** By request key. */
    modules: Record<string, RequestRecord>;
  }
}

/** The record of a request that callers see, with what is needed to recognize stale replies. */
export interface RequestRecord {
  meta: ModuleMeta;
  /** Numbers the calls. */
  calls: number;
  /** The call that the items come from. Calls for further pages join it. 0 after a reset. */
  run: number;
  /** The newest call whose records were stored. */
  stored: number;
  /** The parameters that the items were asked for with, apart from the page: the key leaves out filters. */
  choice?: string;
}

export type MetaChanges = Partial<Omit<ModuleMeta, 'paging'>> & { paging?: Partial<Paging> };

export interface StoredRecords {
  tables: EntityTables;
  /** The schema key whose records are replaced whole. All others keep the fields that a new record lacks. */
  replacedKey?: string;
}

export const callStarted = createAction<{ key: string; status: ApiStatus; isNewRun: boolean }>(
  '@@modules/callStarted',
);
/** One action for both slices, so that the screens render once. */
export const callSucceeded = createAction<{
  key: string;
  call: number;
  /** Undefined for a stale reply. */
  choice?: string;
  changes: MetaChanges;
  records: StoredRecords;
}>('@@modules/callSucceeded');
export const metaChanged = createAction<{ key: string; changes: MetaChanges }>('@@modules/metaChanged');
export const itemPrepended = createAction<{ key: string; id: EntityId; entityKey: string }>(
  '@@modules/itemPrepended',
);
export const itemDeleted = createAction<{ key: string; id: EntityId }>('@@modules/itemDeleted');
export const entitiesMerged = createAction<StoredRecords>('@@entities/merged');
export const entityRemoved = createAction<{ key: string; id: EntityId }>('@@entities/removed');

const unused: RequestRecord = { meta: defaultModuleState, calls: 0, run: 0, stored: 0 };

const changeMeta = (meta: ModuleMeta, { paging, ...changes }: MetaChanges): ModuleMeta =>
  shareUnchanged(meta, { ...meta, ...changes, paging: { ...meta.paging, ...paging } });

/** A new item counts in the total, as it does on the server. */
const withItems = (meta: ModuleMeta, items: EntityId[]): ModuleMeta =>
  changeMeta(meta, {
    items,
    paging: { total: Math.max(0, meta.paging.total + items.length - meta.items.length) },
  });

type Modules = ModuleState['modules'];

// Plain functions, since Immer would wrap each of a large church's records.
function modules(state: Modules = {}, action: UnknownAction): Modules {
  const update = (key: string, change: (request: RequestRecord) => Partial<RequestRecord>): Modules => {
    const request = state[key] ?? unused;
    return { ...state, [key]: { ...request, ...change(request) } };
  };

  if (callStarted.match(action)) {
    const { key, status, isNewRun } = action.payload;
    return update(key, ({ calls, run, meta }) => ({
      calls: calls + 1,
      run: isNewRun ? calls + 1 : run,
      meta: { ...meta, status },
    }));
  }
  if (callSucceeded.match(action)) {
    const { key, call, choice, changes } = action.payload;
    return update(key, request => ({
      stored: Math.max(request.stored, call),
      choice: choice ?? request.choice,
      meta: changeMeta(request.meta, changes),
    }));
  }
  if (metaChanged.match(action)) {
    const { key, changes } = action.payload;
    // A reply that is still to come must not fill a list that was reset.
    const isReset = changes.status === ApiStatus.NotStarted;
    return update(key, ({ run, meta }) => ({ run: isReset ? 0 : run, meta: changeMeta(meta, changes) }));
  }
  if (itemPrepended.match(action)) {
    const { key, id, entityKey } = action.payload;
    return update(key, ({ meta }) => {
      const others = meta.items.filter(item => item !== id);
      return { meta: withItems({ ...meta, entityKey }, [id, ...others]) };
    });
  }
  if (itemDeleted.match(action)) {
    const { key, id } = action.payload;
    return update(key, ({ meta }) => ({
      meta: withItems(
        meta,
        meta.items.filter(item => item !== id),
      ),
    }));
  }
  return state;
}

function store(state: EntityTables, { tables, replacedKey }: StoredRecords): EntityTables {
  const next = { ...state };
  for (const [key, records] of Object.entries(tables)) {
    const before = state[key] ?? {};
    const table = { ...before };
    for (const [id, record] of Object.entries(records)) {
      table[id] = shareUnchanged(before[id], key === replacedKey ? record : { ...before[id], ...record });
    }
    next[key] = table;
  }
  return next;
}

function entities(state: EntityTables = {}, action: UnknownAction): EntityTables {
  if (callSucceeded.match(action)) return store(state, action.payload.records);
  if (entitiesMerged.match(action)) return store(state, action.payload);
  if (!entityRemoved.match(action)) return state;
  const { key, id } = action.payload;
  const { [id]: removed, ...others } = state[key] ?? {};
  return removed ? { ...state, [key]: others } : state;
}

export const moduleReducers = { modules, entities };
