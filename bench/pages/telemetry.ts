// Browser side of the breadcrumb benchmark: dispatches many large actions, with and without the reporting
// sagas.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { Feature } from '@/app/core/store/feature';
import { thunkServices } from '@/app/core/store/services';
import { servicesFeature } from '@/app/services/feature';
import { errorsFeature } from '@/app/shell/errors/feature';
import { createAppStore } from '@/app/shell/start/store';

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

const others = [servicesFeature, { slices: { count } as Feature['slices'] }];
const silent = createAppStore(others, thunkServices);
const reporting = createAppStore([...others, errorsFeature()], thunkServices);

function dispatchAll({ dispatch }: typeof silent) {
  const begun = performance.now();
  for (let round = 0; round < actions; round++) dispatch(loadRows(payload));
  return performance.now() - begun;
}

export const withReports = () => dispatchAll(reporting);
export const without = () => dispatchAll(silent);
