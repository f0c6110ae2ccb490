import './slices';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { ActionBarContextProvider } from '@/hmt/groups/publicNeeds/ActionBarContext';
import { PublicNeedsActionBar } from '@/hmt/groups/publicNeeds/PublicNeedsActionBar';
import { PublicNeedsScreen } from '@/hmt/groups/publicNeeds/PublicNeedsScreen';
import { PublicNeedRoute } from '@/hmt/groups/publicNeeds/routes';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { lazyScreen } from '@/hmt/kit/navigation/lazyScreen';
import { stackModalOptions } from '@/hmt/kit/navigation/routes';
import { ModuleErrorBoundary } from '@/hmt/kit/shell/ModuleErrorBoundary';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';

const PublicNeedScreen = lazyScreen(
  async () => (await import('@/hmt/groups/publicNeeds/PublicNeedScreen')).PublicNeedScreen,
);
const ReviewSelectedItemsScreen = lazyScreen(
  async () => (await import('@/hmt/groups/publicNeeds/ReviewSelectedItemsScreen')).ReviewSelectedItemsScreen,
);
const PublicNeedDetailsScreen = lazyScreen(
  async () => (await import('@/hmt/groups/publicNeeds/PublicNeedDetailsScreen')).PublicNeedDetailsScreen,
);
const PublicNeedSuccessScreen = lazyScreen(
  async () => (await import('@/hmt/groups/publicNeeds/PublicNeedSuccessScreen')).PublicNeedSuccessScreen,
);
const UpcomingNeedsScreen = lazyScreen(
  async () => (await import('@/hmt/groups/publicNeeds/UpcomingNeedsScreen')).UpcomingNeedsScreen,
);

/** Both screens lead to the first one, and not to the one before them. */
const withoutSwipe = { gestureEnabled: false };

const PublicNeedsStack = createStackNavigator(
  [
    [PublicNeedRoute.PublicNeeds, PublicNeedsScreen],
    [PublicNeedRoute.PublicNeed, PublicNeedScreen, stackModalOptions],
    [PublicNeedRoute.ReviewSelectedItems, ReviewSelectedItemsScreen, undefined, withoutSwipe],
    [PublicNeedRoute.PublicNeedDetails, PublicNeedDetailsScreen, stackModalOptions],
    [PublicNeedRoute.PublicNeedSuccess, PublicNeedSuccessScreen, undefined, withoutSwipe],
    [PublicNeedRoute.UpcomingNeeds, UpcomingNeedsScreen],
  ],
  PublicNeedsActionBar,
);

const PublicNeedsNavigator = () => (
  <ActionBarContextProvider>
    <PublicNeedsStack />
  </ActionBarContextProvider>
);

export const PublicNeeds = (instance: ModuleInstance) => (
  <ModuleErrorBoundary module="publicNeeds">
    <ModuleShell {...instance}>
      <PublicNeedsNavigator />
    </ModuleShell>
  </ModuleErrorBoundary>
);
