// The list of all features. Their sagas start in this order. A new feature with screens also goes into the types at the
// end, and its folder into the import order (.dependency-cruiser.cjs).

import { contentFeature } from '@/app/content/feature';
import { getDevTools } from '@/app/core/devTools';
import type { Feature } from '@/app/core/store/feature';
import { global } from '@/app/core/store/global';
import { designFeature } from '@/app/design/feature';
import { givingFeature } from '@/app/giving/feature';
import { legalFeature } from '@/app/legal/feature';
import { lifecycleFeature } from '@/app/lifecycle/feature';
import { mediaFeature } from '@/app/media/feature';
import { messagesFeature } from '@/app/messages/feature';
import { navigationFeature } from '@/app/navigation/feature';
import type { ContainerType } from '@/app/navigation/names';
import type { Routes } from '@/app/navigation/routes';
import { profileFeature } from '@/app/profile/feature';
import { servicesFeature } from '@/app/services/feature';
import { settingsFeature } from '@/app/settings/feature';
import { errorsFeature } from '@/app/shell/errors/feature';
import { failureFeature } from '@/app/shell/failure/feature';
import { linksFeature } from '@/app/shell/navigators/links/feature';
import { moduleFeature } from '@/app/shell/navigators/module/feature';
import { tenantFeature } from '@/app/tenant/feature';

const { feature: devFeature } = getDevTools();

export const features: Feature[] = [
  // So that its sagas miss no action of the others.
  errorsFeature(),
  { slices: { global } },
  designFeature,
  servicesFeature,
  tenantFeature,
  lifecycleFeature,
  navigationFeature,
  linksFeature,
  // Before all others that wrap the tabs.
  moduleFeature,
  contentFeature,
  messagesFeature,
  profileFeature,
  mediaFeature,
  givingFeature,
  legalFeature,
  settingsFeature,
  failureFeature,
  ...(devFeature ? [devFeature] : []),
];

/** The tabs show these types themselves. */
type BuiltInType = 'give' | 'favorites' | 'hmt_events' | 'sync_loading';

type Complete<Names extends string, Screens extends Record<Names, unknown>> = Screens;

/** Fails the type check if no feature has a screen for a type of container. */
export type AllContainerScreens = Complete<
  Exclude<ContainerType, BuiltInType>,
  typeof contentFeature.containers &
    typeof lifecycleFeature.containers &
    typeof mediaFeature.containers &
    typeof messagesFeature.containers &
    typeof moduleFeature.containers &
    typeof settingsFeature.containers
>;

/** Fails it if no feature has a screen for a route. */
export type AllRouteScreens = Complete<
  Exclude<keyof Routes, 'Tabs'>,
  typeof failureFeature.modals &
    typeof givingFeature.screens &
    typeof legalFeature.modals &
    typeof lifecycleFeature.modals &
    typeof linksFeature.screens &
    typeof mediaFeature.modals &
    typeof mediaFeature.screens &
    typeof messagesFeature.modals &
    typeof profileFeature.modals &
    typeof profileFeature.screens &
    typeof settingsFeature.screens
>;
