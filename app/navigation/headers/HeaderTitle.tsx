// Header titles: the church's logo, or text.
import type { StackNavigationOptions } from '@react-navigation/stack';
import { StyleSheet, type TextStyle, useWindowDimensions, View } from 'react-native';
import type { NavigationSettings } from '@/app/design/church/bars';
import { useTheme } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { DeviceUtil } from '@/platform/device';
import { CachedPicture } from '@/platform/ui/picture';
import { Text } from '@/platform/ui/text';
import { ContrastCheckedLogo } from './ContrastCheckedLogo';

interface LogoProps {
  imageUrl: string;
  darkImageUrl?: string;
  /** The church's own bar, for which the logo was made. */
  defaultBackgroundColor: string;
}

interface Props extends Partial<LogoProps> {
  title?: string | null;
  navBarTintColor: string;
}

export function HeaderTitle({ imageUrl, title, navBarTintColor, ...logo }: Props) {
  const { width } = useWindowDimensions();
  if (imageUrl) {
    return (
      <View style={[styles.logo, { width }]}>
        <ThemedHeaderLogo imageUrl={imageUrl} defaultBackgroundColor={navBarTintColor} {...logo} />
      </View>
    );
  }
  return <TextTitle style={{ color: navBarTintColor }}>{title}</TextTitle>;
}

interface TextProps {
  children?: string | null;
  style?: StackNavigationOptions['headerTitleStyle'];
}

export const TextTitle = ({ children, style }: TextProps) =>
  children ? (
    <Text
      accessibilityRole="header"
      aria-level={1}
      maxFontSizeMultiplier={mostGrowth}
      numberOfLines={1}
      style={[styles.title, style as TextStyle]}
    >
      {children}
    </Text>
  ) : null;

function ThemedHeaderLogo({ imageUrl, darkImageUrl, defaultBackgroundColor }: LogoProps) {
  const { isDarkMode } = useTheme();
  return isDarkMode && !darkImageUrl ? (
    <ContrastCheckedLogo
      url={imageUrl}
      defaultBackgroundColor={defaultBackgroundColor}
      style={styles.picture}
    />
  ) : (
    <CachedPicture
      source={{ uri: (isDarkMode && darkImageUrl) || imageUrl }}
      resizeMode="contain"
      style={styles.picture}
    />
  );
}

interface ContainerTitleProps {
  /** The container's name. */
  routeName?: string | null;
  /** The first tab's own screen has the church's logo or title. */
  isHome: boolean;
  bars: NavigationSettings;
}

export function ContainerHeaderTitle({ routeName, isHome, bars }: ContainerTitleProps) {
  const { homeHeaderImageUrl, darkHomeHeaderImageUrl, homeHeaderTitle, navBarTintColor } = bars;
  const logo = isHome &&
    homeHeaderImageUrl && {
      imageUrl: homeHeaderImageUrl,
      darkImageUrl: darkHomeHeaderImageUrl,
      defaultBackgroundColor: bars.defaultNavBarBackgroundColor,
    };
  return (
    <HeaderTitle
      {...logo}
      title={(isHome && homeHeaderTitle) || routeName}
      navBarTintColor={navBarTintColor}
    />
  );
}

/** As high as the logo. */
const headerTitleHeight = 34;

/** The header keeps its height, and its title one line, however large texts are. */
const mostGrowth = 1.3;

const styles = StyleSheet.create({
  logo: { height: headerTitleHeight, maxWidth: '100%', pointerEvents: 'none' },
  picture: { width: '100%', height: '100%' },
  title: {
    ...getFontStyleForWeight(Fonts.weight.light),
    fontSize: Fonts.size.large,
    ...(DeviceUtil.os === 'ios' && { textAlign: 'center' }),
  },
});
