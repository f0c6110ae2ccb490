import type { Reducer } from '@reduxjs/toolkit';
import type { SagaGenerator } from 'typed-redux-saga';
import type { SavedSlice } from '../../platform/savedState/types';
import type { Services } from './services';
import type { AppStore, RootState } from './state';

/** A process that waits for actions and acts on them for as long as the app runs. */
export type Workflow = (services: Services) => SagaGenerator<unknown>;

/** What a feature adds to the app. */
export interface Feature {
  slices?: { [Name in keyof RootState]?: Reducer<RootState[Name]> };
  /** Which slices outlive a restart, and how. */
  saved?: { [Name in keyof RootState]?: SavedSlice };
  workflows?: Workflow[];
  /** Subscriptions that are never given up. */
  onStart?(store: AppStore, services: Services): void;
}
