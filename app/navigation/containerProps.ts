// The props that a container screen receives.
import type { ComponentType, ReactNode } from 'react';
import type { RootState } from '@/app/core/store/state';
import type { Settings } from '@/app/design/church/settings';
import type { ContainerType, HMTContainers } from './names';
import type { ScreenNavigation } from './routes';
import type { ContentTarget, ShownContainer } from './tabs';

/** Opens a container or an item above the screen that asks for it. */
export type OpenContainer = (container: ContentTarget, skipTransition?: boolean) => void;

/** All fields of the container are properties of their own. */
export interface ContainerProps extends ShownContainer {
  open: OpenContainer;
  settings: Settings;
  geolocation: RootState['geolocation'];
  capturingScreenshot: boolean;
  navigation: ScreenNavigation;
}

/** Also opened for a container whose only child is this item. */
export interface ItemContainerProps extends ContainerProps {
  itemTestID: string | null;
  isContainerWithSingleChildItem: boolean;
  noExternalLinks: boolean;
}

/** What the church-management module's screens need of the app around them. */
export interface ModuleScreenProps {
  /** The first screen of a tab has nowhere to go back to. */
  isBackEnabled: boolean;
  moduleName: string;
  renderProfileButton(): ReactNode;
}

type PropsOf<Type extends ContainerType> = Type extends 'item'
  ? ItemContainerProps
  : Type extends (typeof HMTContainers)[number]
    ? ModuleScreenProps
    : ContainerProps;

export type ContainerScreens = { [Type in ContainerType]?: ComponentType<PropsOf<Type>> };
