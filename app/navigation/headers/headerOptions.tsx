// Header options in the church's colors. When combined, later options override earlier ones field by field.
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { TextStyle, ViewStyle } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { BackButton, BackButtonType } from '@/app/design/buttons/BackButton';
import type { NavigationSettings } from '@/app/design/church/bars';
import type { Theme } from '@/app/design/theme/theme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { DeviceUtil } from '@/platform/device';
import { HeaderTitle, TextTitle } from './HeaderTitle';

export interface OptionsFor {
  navigation: ScreenNavigation;
  route: { key: string; name: string; params?: object };
}

export type HeaderOptions = StackNavigationOptions | ((screen: OptionsFor) => StackNavigationOptions);

export const combineOptions =
  (...options: HeaderOptions[]) =>
  (screen: OptionsFor): StackNavigationOptions =>
    Object.assign({}, ...options.map(option => (typeof option === 'function' ? option(screen) : option)));

const isIPhone = DeviceUtil.os === 'ios';

/** A header without a border or a shadow. */
export const flat: ViewStyle = { borderBottomWidth: 0, elevation: 0, shadowColor: Colors.TRANSPARENT };

const titleStyle: TextStyle = {
  ...getFontStyleForWeight(Fonts.weight.light),
  fontSize: Fonts.size.large,
};

export const generalNavigationStyle = ({
  navBarBackgroundColor,
  navBarTintColor,
}: NavigationSettings): StackNavigationOptions => ({
  headerStyle: { backgroundColor: navBarBackgroundColor, ...flat },
  headerTitleStyle: {
    ...titleStyle,
    color: navBarTintColor,
    ...(isIPhone ? { paddingHorizontal: 20 } : { marginLeft: 0 }),
  },
});

interface ModalHeader {
  borderBottomWidth?: number;
  theme: Theme;
}

function getGeneralModalHeaderStyle({ borderBottomWidth = 0, theme }: ModalHeader): ViewStyle {
  const { card, separator } = theme.themeColors.background;
  const line = featureFlags.DARK_MODE() ? separator : undefined;
  return {
    backgroundColor: card,
    borderBottomWidth,
    borderBottomColor: line,
    shadowColor: borderBottomWidth === 0 ? Colors.TRANSPARENT : line,
    ...(!isIPhone && { elevation: 0 }),
  };
}

export const simpleModalNavigationOptions = (header: ModalHeader): StackNavigationOptions => ({
  headerStyle: getGeneralModalHeaderStyle(header),
  headerTitleStyle: {
    ...titleStyle,
    color: header.theme.isDarkMode ? Colors.WHITE : Colors.BLACK,
  },
});

export const getModalNavigationOptions =
  (theme: Theme) =>
  ({ navigation }: Pick<OptionsFor, 'navigation'>): StackNavigationOptions => ({
    ...simpleModalNavigationOptions({ theme }),
    headerLeft: () => <BackButton type={BackButtonType.CLOSE} navigation={navigation} />,
    title: '',
  });

export const getCustomHeaderTitleNavigationOptions = (bars: NavigationSettings): StackNavigationOptions => ({
  headerTitle: () => (
    <HeaderTitle
      imageUrl={bars.homeHeaderImageUrl ?? undefined}
      darkImageUrl={bars.darkHomeHeaderImageUrl}
      defaultBackgroundColor={bars.defaultNavBarBackgroundColor}
      title={bars.homeHeaderTitle}
      navBarTintColor={bars.navBarTintColor}
    />
  ),
  headerTintColor: bars.navBarTintColor,
});

export const makeStackScreenOptions = (bars: NavigationSettings): StackNavigationOptions => ({
  headerStyle: { backgroundColor: bars.navBarBackgroundColor, ...flat },
  headerTitle: title => <TextTitle {...title} />,
  headerTitleStyle: { color: bars.navBarTintColor },
  headerTintColor: bars.navBarTintColor,
  // In a browser, the library doesn't know which phone is simulated.
  headerTitleAlign: isIPhone ? 'center' : 'left',
  headerBackButtonDisplayMode: 'minimal',
  // The default label holds the previous screen's title, or else the name of its route.
  headerBackAccessibilityLabel: 'Back',
  cardStyle: { backgroundColor: Colors.GREY_LIGHT_500 },
});

/** An arrow that leads back, and a title. */
export const screenWithBackButton =
  (bars: NavigationSettings, title: string) =>
  ({ navigation }: Pick<OptionsFor, 'navigation'>): StackNavigationOptions => ({
    ...generalNavigationStyle(bars),
    headerLeft: () => (
      <BackButton type={BackButtonType.BACK} tintColor={bars.navBarTintColor} navigation={navigation} />
    ),
    title,
  });
