// The navigation header of the profile screen: a title bar, or only its buttons while they are over the cover.
import type { StackNavigationOptions } from '@react-navigation/stack';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { featureFlags } from '@/app/core/config/flags';
import type { OptionsContext } from '@/app/core/store/feature';
import { BackButton, BackButtonType } from '@/app/design/buttons/BackButton';
import { Colors } from '@/app/design/tokens/colors';
import { flat } from '@/app/navigation/headers/headerOptions';
import { SettingsButtonContainer } from '@/app/navigation/headers/SettingsButton';
import { backHeader } from '@/app/navigation/screenOptions';

type Context = OptionsContext<'ProfileScreen'>;

/**
 * A function, so the flags are read at each call and not once on loading. One of the two features
 * is enough to get the solid title bar.
 */
export const hasTransparentHeader = () =>
  !featureFlags.APP_UI_REFRESH() && !supportedFeatures.SVG_ICON_FONT();

/**
 * The order of the checks sets the priority: a hidden header wins over everything, and
 * `isCoverGone` matters only where the header can be transparent at all.
 */
export function profileScreenOptions(context: Context): StackNavigationOptions {
  // The route may have no params. Both values are then undefined, which means a visible header
  // with the cover still in view.
  const { hideHeader, isCoverGone } = context.route.params ?? {};
  if (hideHeader) return { headerShown: false };
  if (!hasTransparentHeader()) return getTitleBar(context);
  // Still over the content, which would otherwise jump.
  return isCoverGone ? { ...getTitleBar(context), headerTransparent: true } : getTransparentHeader(context);
}

const getTitleBar = ({ theme, bars, navigation }: Context): StackNavigationOptions => ({
  ...backHeader('Profile')({ theme, bars, navigation }),
  // Comes after the spread, so it replaces any right-hand button that `backHeader` supplies.
  headerRight: () => <SettingsButtonContainer navigation={navigation} tintColor={bars.navBarTintColor} />,
});

/**
 * The empty title keeps the navigator from showing the route's name over the cover.
 */
const getTransparentHeader = ({ navigation }: Context): StackNavigationOptions => ({
  title: '',
  headerTransparent: true,
  headerStyle: { backgroundColor: Colors.TRANSPARENT, ...flat },
  headerLeft: () => <BackButton type={BackButtonType.BACK} navigation={navigation} shadow />,
  // White with a shadow, as these buttons lie on a picture and not on a bar with a tint of its
  // own.
  headerRight: () => <SettingsButtonContainer navigation={navigation} tintColor={Colors.WHITE} shadow />,
});
