// What a feature registers with the app.

import type { StackNavigationOptions } from '@react-navigation/stack';
import type { Reducer } from '@reduxjs/toolkit';
import type { ComponentType, ReactNode } from 'react';
import type { SagaGenerator } from 'typed-redux-saga';
import type { NavigationSettings } from '@/app/design/church/bars';
import type { Theme } from '@/app/design/theme/theme';
import type { MediaContent } from '@/app/media/mediaContent';
import type { ContainerScreens } from '@/app/navigation/containerProps';
import type { RouteName, ScreenProps } from '@/app/navigation/routes';
import type { Loader } from '@/lib/loader';
import type { SavedSlice } from '@/platform/savedState/types';
import type { Services } from './services';
import type { AppStore, RootState } from './state';

/** A process that waits for actions and acts on them for as long as the app runs. */
export type Saga = (services: Services, features: Feature[]) => SagaGenerator<unknown>;

/** What is absent, the modal says in its own words. */
export type ErrorModalParams = {
  header?: string;
  message?: string;
};

/** What a screen's header may depend on. */
export interface OptionsContext<Name extends RouteName = RouteName> extends ScreenProps<Name> {
  theme: Theme;
  bars: NavigationSettings;
}

export interface ScreenConfig<Name extends RouteName = RouteName> {
  screen: ComponentType<ScreenProps<Name>>;
  options?: StackNavigationOptions | ((context: OptionsContext<Name>) => StackNavigationOptions);
}

export interface TabScreenConfig<Name extends RouteName = RouteName> extends ScreenConfig<Name> {
  /** The name in its screen view event, in place of the route's. */
  analyticsName?: string;
  /** By default the tab bar is hidden while the screen is focused. */
  hasTabBar?: boolean;
  /** Hides the mini players while the screen is focused. */
  hidesPlayers?: boolean;
}

/**
 * Places around and over the screens. If several features fill the same place, the later ones in the list of
 * features are rendered inside the others, or over them.
 */
export type Layer = 'aroundApp' | 'overApp' | 'aroundTabs' | 'overTabs' | 'aboveTabBar' | 'belowStack';

/** What a feature adds to the app. */
export interface Feature {
  slices?: { [Name in keyof RootState]?: Reducer<RootState[Name]> };
  /** Which slices outlive a restart, and how. */
  saved?: { [Name in keyof RootState]?: SavedSlice };
  /** They start in the order in which they are listed here, and the features in theirs. */
  sagas?: Saga[];
  /** Failures that open the error modal, by the type of their action. Each gives what the modal is to say. */
  errorModals?: Record<string, (failure: unknown) => ErrorModalParams | undefined>;
  /** Screens over the whole app. They have no header unless their options show one. */
  modals?: { [Name in RouteName]?: ScreenConfig<Name> | ScreenConfig<Name>['screen'] };
  /** Screens that open inside a tab. */
  screens?: { [Name in RouteName]?: TabScreenConfig<Name> };
  /** Screens that show a church's content, by its type. */
  containers?: ContainerScreens;
  /** The players' access to items and cards. Thunks and sagas get it with their services. */
  mediaContent?: MediaContent;
  /** Those around something get it as their children. */
  layers?: { [Place in Layer]?: ComponentType<{ children?: ReactNode }> };
  /** Lazy-loaded code that is fetched before its first use. */
  preload?: {
    /** As soon as there is a church. The tabs wait for it, so it never shows a spinner. */
    withTabs?: Loader<unknown>[];
    /** Once the tabs are idle, so that it opens at once, and in a browser that has gone offline. */
    afterTabs?: Loader<unknown>[];
  };
  /** Subscriptions that are never given up. */
  onStart?(store: AppStore, services: Services): void;
}
