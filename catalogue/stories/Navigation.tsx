// Stories of the tab bar and a header in a church's colors, above the theme's text and background colors.
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { useTheme } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { Shadows } from '@/app/design/tokens/shadows';
import { makeDisconnectedNavigationRoutes } from '@/app/navigation/tabs';
import type { ContainerChild } from '@/app/storage/content/rows';
import { boolean } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { TabNavigatorPreview } from '@/catalogue/support/TabNavigatorPreview';
import { useNavigationSettings } from '@/catalogue/support/withCatalogueTheme';
import { Text } from '@/platform/ui/text';

/**
 * The cast lets six fields pass for a whole ContainerChild, so code that reads another field of
 * these roots gets undefined without a type error. Add the field here if the tabs come to need it.
 */
const root = (uuid: string, name: string, icon: string, position: number, type: string) =>
  ({ uuid, name, icon, position, type, parent: '' }) as ContainerChild;

/**
 * Kept in a constant because the Settings root and the preview's current route name must be the
 * same value.
 */
const settingsUuid = '5d0cf0a4-6f52-4b77-8f43-0c5f0f1c6a02';
/**
 * Built once when the module loads, so each render of the preview gets the same routes.
 */
const routes = makeDisconnectedNavigationRoutes({
  roots: [
    root('5d0cf0a4-6f52-4b77-8f43-0c5f0f1c6a01', 'Home', 'house-2', 1, 'dynamic'),
    root(settingsUuid, 'Settings', 'setting-gear', 2, 'settings'),
  ],
  isDhsEnabled: false,
});

/**
 * A component of its own, because hooks may run only while a component renders.
 * useNavigationSettings is called inside the JSX, which is allowed as long as it is reached on
 * every render, so don't put it behind a condition. The window's size is set on the outer view and
 * follows a rotation.
 */
function Preview({ isProfileEnabled }: { isProfileEnabled: boolean }) {
  const { width, height } = useWindowDimensions();
  return (
    <View style={{ width, height }}>
      <TabNavigatorPreview
        routes={routes}
        currentRouteName={settingsUuid}
        navigationSettings={useNavigationSettings()}
        isProfileEnabled={isProfileEnabled}
      >
        <Inks />
      </TabNavigatorPreview>
    </View>
  );
}

/**
 * The literal types from "as const" let these names index the theme's text colors; as plain
 * strings they would not be checked against the theme.
 */
const inks = ['primary', 'secondary', 'tertiary', 'disabled', 'placeholder'] as const;
/**
 * Makes the label from the key: 'primary' becomes "Primary Text".
 */
const nameOf = (ink: string) => `${ink[0]?.toUpperCase()}${ink.slice(1)} Text`;

/**
 * Draws each text color on the card background, then an elevated card and an inverted one on their
 * own backgrounds. The colors come from the theme at render time, so they belong in inline styles
 * and not in the style sheet below.
 */
function Inks() {
  const { background, image, text } = useTheme().themeColors;
  // One element can stand in two places, since React treats it as a description and makes a
  // separate view for each.
  const line = <View style={[styles.line, { backgroundColor: background.separator }]} />;
  return (
    <View style={{ flex: 1, backgroundColor: background.default }}>
      <View style={[styles.card, { backgroundColor: background.card }]}>
        {inks.map(ink => (
          <Text key={ink} style={[styles.text, { color: text[ink] }]}>
            {nameOf(ink)}
          </Text>
        ))}
        {line}
        <View style={[styles.card, styles.elevated, { backgroundColor: background.cardElevated }]}>
          <Text style={[styles.text, { color: text.secondary }]}>Card elevated</Text>
          <View style={styles.chevron}>
            <SvgIcon name="RightChevron" fill={image.rowIndicator} width={18} height={18} />
          </View>
        </View>
        {line}
        <View style={[styles.card, { backgroundColor: background.defaultInverted }]}>
          <Text style={[styles.text, { color: text.primaryInverted }]}>Primary Inverted Text</Text>
        </View>
      </View>
    </View>
  );
}

const stories: StoryFunction = storiesOf =>
  storiesOf('Screens|Navigation').add('default', () => (
    <Preview isProfileEnabled={boolean('isProfileEnabled', false)} />
  ));

export default stories;

/**
 * The chevron is positioned absolutely so that it takes no width from the centred label. It has no
 * top or bottom, so the justifyContent of the elevated card centres it vertically.
 */
const styles = StyleSheet.create({
  card: { margin: 16, borderRadius: Metrics.cardBorderRadius, ...Shadows.shadow2 },
  elevated: { justifyContent: 'center' },
  text: { margin: 16, fontSize: Fonts.size.large, textAlign: 'center' },
  line: { height: 1, marginHorizontal: 16, marginVertical: 8 },
  chevron: { position: 'absolute', right: 10 },
});
