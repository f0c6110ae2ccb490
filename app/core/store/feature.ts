import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationOptions, StackNavigationProp } from '@react-navigation/stack';
import type { Reducer } from '@reduxjs/toolkit';
import type { ComponentType, ReactNode } from 'react';
import type { SagaGenerator } from 'typed-redux-saga';
import type { NavigationSettings } from '@/app/design/church/bars';
import type { Theme } from '@/app/design/theme/theme';
import type { ContainerScreens } from '@/app/navigation/containerProps';
import type { SavedSlice } from '@/platform/savedState/types';
import type { Services } from './services';
import type { AppStore, RootState } from './state';

/** A process that waits for actions and acts on them for as long as the app runs. */
export type Saga = (services: Services) => SagaGenerator<unknown>;

/** What is absent, the modal says in its own words. */
export type ErrorModalParams = {
  header?: string;
  message?: string;
};

/** What the look of a screen's header may depend on. */
export interface ScreenLook {
  navigation: StackNavigationProp<ParamListBase>;
  route: { key: string; name: string; params?: object };
  theme: Theme;
  bars: NavigationSettings;
}

export type ScreenOptions = StackNavigationOptions | ((look: ScreenLook) => StackNavigationOptions);

// biome-ignore lint/suspicious/noExplicitAny: each screen has parameters of its own
type ScreenComponent = ComponentType<any>;

export type Screen = ScreenComponent | { screen: ScreenComponent; options: ScreenOptions };

/**
 * Places around and over the screens. Of several features that fill one place, the later ones in the list of
 * features stand inside the others, or over them.
 */
export type Layer = 'aroundApp' | 'overApp' | 'aroundTabs' | 'overTabs' | 'aboveTabBar' | 'belowStack';

/** What a feature adds to the app. */
export interface Feature {
  slices?: { [Name in keyof RootState]?: Reducer<RootState[Name]> };
  /** Which slices outlive a restart, and how. */
  saved?: { [Name in keyof RootState]?: SavedSlice };
  sagas?: Saga[];
  /** Failures that open the error modal, by the type of their action. Each gives what the modal is to say. */
  errorModals?: Record<string, (failure: unknown) => ErrorModalParams | undefined>;
  /** Screens that lie over the whole app, by the names of their routes. */
  modals?: Record<string, Screen>;
  /** Screens that open inside a tab, by the names of their routes. */
  screens?: Record<string, Screen>;
  /** Screens that show a church's content, by its type. */
  containers?: ContainerScreens;
  /** Those around something get it as their children. */
  layers?: { [Place in Layer]?: ComponentType<{ children?: ReactNode }> };
  /** Subscriptions that are never given up. */
  onStart?(store: AppStore, services: Services): void;
}
