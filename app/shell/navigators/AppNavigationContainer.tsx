// The app's navigation container: all screens in the church's theme, and their overlays.
import { Fragment, useState } from 'react';
import { View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { getDevTools } from '@/app/core/devTools';
import { LazyFallbacksContext } from '@/app/core/lazy/fallbacks';
import { useAppSelector } from '@/app/core/store/hooks';
import { DropdownAlertContainer } from '@/app/design/alerts/DropdownAlertContainer';
import { useBackgroundIconLoading } from '@/app/design/icons/preloadIcons';
import { BottomInsetProvider } from '@/app/design/lists/bottomInset';
import { getTheme } from '@/app/design/theme/themeSlice';
import { useOsColorSchemeSync } from '@/app/design/theme/useOsColorSchemeSync';
import { AppThemeContext } from '@/app/design/theme/useTheme';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { LazyDownloadBar } from '@/app/lifecycle/updates/LazyDownloadBar';
import { TabHeightProvider } from '@/app/media/video/tabHeight';
import { getIsNavigationLoaded } from '@/app/navigation/navigation';
import { getHaveRootsFailed } from '@/app/navigation/roots';
import { getConsolidatedRequiresOnboarding, getTenantIsFetchingOrTimedOut } from '@/app/tenant/tenant';
import { OverlayHost } from '@/platform/ui/overlay';
import { SafeAreaSource } from '@/platform/ui/safeArea';
import { pressListeners } from '@/platform/ui/touch/currentPress';
import { secondTouchFilter } from '@/platform/ui/touch/secondTouch';
import { lazyFallbacks } from './lazyFallbacks';
import { useDeepLinks } from './links/useDeepLinks';
import { AppStatusBar } from './root/AppStatusBar';
import { createRouteFollower } from './root/followRoutes';
import { LayersAround, LayersOver } from './root/Layers';
import { ScreenTree } from './root/ScreenTree';
import { getInitialRootRoute, getTreeKey } from './root/tree';
import { EmptyContainersScreen } from './tabs/EmptyContainersScreen';
import { WhenTabsLoaded } from './tabs/lazyTabs';

/**
 * The providers are nested around one full-size view, so the screens and the overlays beside them
 * read the same theme, fallbacks and insets. The order inside that view matters as well: later
 * siblings are drawn over earlier ones, which keeps alerts and the overlay host above the screens.
 */
export function AppNavigationContainer() {
  // Without a Drawer from the dev tools, a Fragment takes its place and adds no view of its own.
  const { Drawer = Fragment } = getDevTools();
  useOsColorSchemeSync();
  useBackgroundIconLoading();
  useDeepLinks();
  return (
    <LayersAround place="aroundApp">
      <AppThemeContext value={useAppSelector(getTheme)}>
        <LazyFallbacksContext value={lazyFallbacks}>
          <SafeAreaSource>
            <BottomInsetProvider>
              <Drawer>
                <View {...secondTouchFilter} {...pressListeners} style={flexStyles.flex1}>
                  {featureFlags.DARK_MODE() && <AppStatusBar />}
                  <TabHeightProvider>
                    <Screens />
                    <LazyDownloadBar />
                  </TabHeightProvider>
                  <LayersOver place="overApp" />
                  <DropdownAlertContainer />
                  <OverlayHost />
                </View>
              </Drawer>
            </BottomInsetProvider>
          </SafeAreaSource>
        </LazyFallbacksContext>
      </AppThemeContext>
    </LayersAround>
  );
}

/**
 * Picks one of three views: the screen tree, the screen for failed roots, or an empty placeholder.
 * Its selectors sit here, so a change in them renders this part again and not the providers above.
 */
function Screens() {
  // The state initializer runs once per mount, so the same follower is handed to each new
  // ScreenTree when the tree key changes.
  const [follow] = useState(createRouteFollower);
  const treeKey = useAppSelector(getTreeKey);
  // One true condition is enough. A fetch that is still running or has timed out therefore also
  // leads to the screen tree, not to the placeholder.
  const isChurchKnown = useAppSelector(
    state =>
      getConsolidatedRequiresOnboarding(state) ||
      getIsNavigationLoaded(state) ||
      getTenantIsFetchingOrTimedOut(state),
  );
  const haveRootsFailed = useAppSelector(getHaveRootsFailed);
  const startsAtTabs = useAppSelector(getInitialRootRoute) === 'Tabs';
  if (isChurchKnown) {
    // The tree key doubles as the React key: when it changes, the old tree is unmounted with its
    // state and a new one starts.
    const tree = <ScreenTree key={treeKey} treeKey={treeKey} follow={follow} />;
    return startsAtTabs ? <WhenTabsLoaded>{tree}</WhenTabsLoaded> : tree;
  }
  // Failed roots count only while none of the three conditions above holds; no ScreenTree is
  // mounted in either case.
  return haveRootsFailed ? (
    <EmptyContainersScreen />
  ) : (
    <View style={flexStyles.flex1} testID="tenantUnknown" />
  );
}
