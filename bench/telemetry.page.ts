// Runs in the browser: the app's store takes many large actions, once with the workflows that report on them.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { loadDevSettings } from '../app/shell/devSettings';
import type { Feature } from '../app/shell/feature';

const actions = 1000;

/** About a megabyte of rows, as a church's content brings them. */
const payload = Array.from({ length: 8192 }, (_, index) => ({
  uuid: `${index}`.padStart(36, '0'),
  name: `An entry with the number ${index}`.padEnd(56, '.'),
}));

const loadRows = createAction<typeof payload>('LOAD_ROWS');

/** Looks through what it gets, as any slice does. */
const count = createReducer(0, on => {
  on.addCase(loadRows, (_, { payload: rows }) => rows.filter(({ name }) => name.includes('0')).length);
});

async function createStores() {
  await loadDevSettings();
  const { servicesFeature } = await import('../app/services/feature');
  const { thunkServices } = await import('../app/shell/services');
  const { createAppStore } = await import('../app/shell/start/store');
  const { telemetryFeature } = await import('../app/shell/telemetry/feature');
  const others = [servicesFeature, { slices: { count } as Feature['slices'] }];
  return {
    silent: createAppStore(others, thunkServices),
    reporting: createAppStore([...others, telemetryFeature(others)], thunkServices),
  };
}

let stores: Awaited<ReturnType<typeof createStores>>;

export async function prepare() {
  stores = await createStores();
  return 0;
}

function dispatchAll({ dispatch }: typeof stores.silent) {
  const begun = performance.now();
  for (let round = 0; round < actions; round++) dispatch(loadRows(payload));
  return performance.now() - begun;
}

export const withReports = async () => dispatchAll(stores.reporting);
export const without = async () => dispatchAll(stores.silent);
