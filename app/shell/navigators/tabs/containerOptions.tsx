// Header options of a container screen: title, back button and action button.
import type { StackNavigationOptions } from '@react-navigation/stack';
import { weakMapMemoize } from '@reduxjs/toolkit';
import { StyleSheet, View } from 'react-native';
import { HeaderBookmarkButton } from '@/app/content/item/HeaderBookmarkButton';
import { ItemUuidResolver } from '@/app/content/item/ItemUuidResolver';
import { featureFlags } from '@/app/core/config/flags';
import { useAppSelector } from '@/app/core/store/hooks';
import { BackButton, BackButtonType } from '@/app/design/buttons/BackButton';
import type { NavigationSettings } from '@/app/design/church/bars';
import { getApplicationUuid, getIsProfileEnabled } from '@/app/design/church/settingsSlice';
import { Metrics } from '@/app/design/tokens/metrics';
import { ContainerHeaderTitle } from '@/app/navigation/headers/HeaderTitle';
import type { OptionsFor } from '@/app/navigation/headers/headerOptions';
import { NavActionContainer } from '@/app/navigation/headers/NavActionButton';
import type { ContentParams } from '@/app/navigation/openContent';
import type { ContentTarget } from '@/app/navigation/tabs';
import { shouldShowMyList } from '@/app/tenant/entitlements';
import { HeaderProfileButtonContainer } from './HeaderProfileButton';

/** Only the first screen of a stack has nowhere to go back to, whatever it shows. */
const isFirst = ({ navigation, route }: OptionsFor) => navigation.getState().routes[0]?.key === route.key;

/** Filter and map carry the uuid of their list, which may be the tab's. */
const isRootOfTab = (screen: OptionsFor) =>
  featureFlags.TOP_LEVEL_CONTAINER_NAV_FIX()
    ? isFirst(screen)
    : (screen.route.params as ContentParams).container.uuid === screen.route.name;

export function makeContainerScreenOptions(tabIndex: number, bars: NavigationSettings) {
  // React Navigation asks for the options on each navigation, and re-renders the screens whose values are new.
  const makeOptions = weakMapMemoize(
    (
      navigation: OptionsFor['navigation'],
      route: OptionsFor['route'],
      isRoot: boolean,
    ): StackNavigationOptions => {
      const { container } = route.params as ContentParams;
      const { navBarTintColor: tintColor, navBarBackgroundColor: backgroundColor } = bars;
      return {
        title: container.name ?? '',
        headerTitle: () => (
          <ContainerHeaderTitle routeName={container.name} isHome={isRoot && tabIndex === 0} bars={bars} />
        ),
        headerLeft: isRoot
          ? () => null
          : () => <BackButton type={BackButtonType.BACK} tintColor={tintColor} navigation={navigation} />,
        headerRight: () => (
          <View style={styles.buttons}>
            {!!container.nav_action && !!container.uuid && (
              <NavActionContainer
                action={container.nav_action}
                uuid={container.uuid}
                tintColor={tintColor}
                navigation={navigation}
                routeName={route.name}
              />
            )}
            {isRoot && (
              <HeaderProfileButtonContainer
                tintColor={tintColor}
                backgroundColor={backgroundColor}
                navigation={navigation}
              />
            )}
            <HeaderBookmark container={container} tintColor={tintColor} />
          </View>
        ),
      };
    },
  );
  return (screen: OptionsFor) => makeOptions(screen.navigation, screen.route, isRootOfTab(screen));
}

function HeaderBookmark({ container, tintColor }: { container: ContentTarget; tintColor?: string }) {
  const applicationUuid = useAppSelector(getApplicationUuid);
  const hasBookmarks = useAppSelector(state => getIsProfileEnabled(state) && shouldShowMyList(state));
  if (!hasBookmarks) return null;
  return (
    <ItemUuidResolver
      entity={container}
      render={({ item }) => (
        <HeaderBookmarkButton item={item} applicationUuid={applicationUuid} onColor={tintColor} />
      )}
    />
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', height: Metrics.buttonSize },
});
