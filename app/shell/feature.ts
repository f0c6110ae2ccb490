import type { Reducer } from '@reduxjs/toolkit';
import type { ComponentType } from 'react';
import type { SagaGenerator } from 'typed-redux-saga';
import type { SavedSlice } from '../../platform/savedState/types';
import type { Services } from './services';
import type { AppStore, RootState } from './state';

/** A process that waits for actions and acts on them for as long as the app runs. */
export type Workflow = (services: Services) => SagaGenerator<unknown>;

/** What is absent, the modal says in its own words. */
export type ErrorModalParams = {
  header?: string;
  message?: string;
};

export interface ModalProps {
  navigation: { goBack(): void };
}

/** What a feature adds to the app. */
export interface Feature {
  slices?: { [Name in keyof RootState]?: Reducer<RootState[Name]> };
  /** Which slices outlive a restart, and how. */
  saved?: { [Name in keyof RootState]?: SavedSlice };
  workflows?: Workflow[];
  /** Failures that open the error modal, by the type of their action. Each gives what the modal is to say. */
  errorModals?: Record<string, (failure: unknown) => ErrorModalParams | undefined>;
  /** Screens that lie over the whole app, by the names of their routes. */
  modals?: Record<string, ComponentType<ModalProps>>;
  /** Subscriptions that are never given up. */
  onStart?(store: AppStore, services: Services): void;
}
