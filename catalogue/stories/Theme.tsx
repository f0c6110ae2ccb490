// Gallery of the theme's colors by role, each on its intended background.
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ThemeColors } from '@/app/design/theme/theme';
import { useTheme } from '@/app/design/theme/useTheme';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { StorySection } from '@/catalogue/support/StorySection';
import { useNavigationSettings } from '@/catalogue/support/withCatalogueTheme';
import { Text } from '@/platform/ui/text';

/**
 * The components are declared further down. Function declarations are hoisted, and `styles`, a
 * constant, is not read until a story renders, by which time the module has finished loading.
 */
const stories: StoryFunction = storiesOf =>
  storiesOf('Look|Theme')
    .add('Roles', () => <Roles />)
    .add('Texts', () => <Texts />)
    .add('Bars', () => <Bars />);

export default stories;

/**
 * Walks the theme itself instead of a fixed list: the outer level gives one section per group, the
 * inner level one swatch per role. A role added to the theme therefore appears here without a
 * change. The annotation on `Object.entries` requires each group to be a flat map from role to
 * color string; a deeper nested group would not fit it.
 */
function Roles() {
  const { themeColors } = useTheme();
  return (
    <ScrollView>
      {Object.entries<Record<string, string>>({ ...themeColors }).map(([group, colors]) => (
        <StorySection key={group} title={group}>
          <StoryRow style={styles.colors}>
            {Object.entries(colors).map(([role, color]) => (
              <Swatch key={role} role={role} color={color} />
            ))}
          </StoryRow>
        </StorySection>
      ))}
    </ScrollView>
  );
}

/**
 * The frame uses the separator color, so a swatch that matches the page behind it still shows its
 * outline. The color's string is printed as it stands in the theme.
 */
function Swatch({ role, color }: { role: string; color: string }) {
  const { text, background } = useTheme().themeColors;
  return (
    <View style={styles.role}>
      <View style={[styles.swatch, { backgroundColor: color, borderColor: background.separator }]} />
      <Text style={[styles.name, { color: text.primary }]}>{role}</Text>
      <Text style={[styles.value, { color: text.secondary }]}>{color}</Text>
    </View>
  );
}

/**
 * Typed by the theme's own keys, so renaming or removing one of these text roles breaks
 * compilation here instead of rendering a sentence without a color.
 */
const readable: (keyof ThemeColors['text'])[] = ['primary', 'secondary', 'tertiary', 'link', 'error'];

/**
 * Crosses three surfaces with the five readable roles, which gives 15 sentences for comparing
 * contrast. The `as const` on the surfaces keeps their literal types; as plain strings they could
 * not index `background`.
 */
function Texts() {
  const { text, background } = useTheme().themeColors;
  return (
    <ScrollView>
      {(['default', 'card', 'cardElevated'] as const).map(surface => (
        <StorySection key={surface} title={surface}>
          <View
            style={[styles.card, { backgroundColor: background[surface], borderColor: background.separator }]}
          >
            {readable.map(role => (
              <Text key={role} style={[styles.sentence, { color: text[role] }]}>
                {role}: Everybody is welcome at the long table.
              </Text>
            ))}
          </View>
        </StorySection>
      ))}
    </ScrollView>
  );
}

/** The bars as a church has colored them, between them a page. */
function Bars() {
  // These colors come from the navigation settings and not from `themeColors`, as a church may
  // color its bars independently of the theme. The first tab takes the active tint and the other
  // two the inactive one; nothing here switches tabs.
  const bars = useNavigationSettings();
  return (
    <View style={styles.page}>
      <View style={[styles.bar, { backgroundColor: bars.navBarBackgroundColor }]}>
        <Text style={[styles.title, { color: bars.navBarTintColor }]}>{bars.homeHeaderTitle}</Text>
      </View>
      <View style={styles.page} />
      <View style={[styles.bar, styles.tabs, { backgroundColor: bars.tabBarBackgroundColor }]}>
        <Text style={[styles.tab, { color: bars.tabBarActiveTintColor }]}>Home</Text>
        <Text style={[styles.tab, { color: bars.tabBarInactiveTintColor }]}>Messages</Text>
        <Text style={[styles.tab, { color: bars.tabBarInactiveTintColor }]}>Settings</Text>
      </View>
    </View>
  );
}

/**
 * `page` serves twice in the bars story: on the outer view it fills the screen, and on the empty
 * view between the bars it takes up the remaining height, which pushes the tab bar to the bottom
 * edge. `tabs` is applied after `bar`, so its row direction adds to the bar's fixed height and
 * centering.
 */
const styles = StyleSheet.create({
  colors: { gap: 12 },
  role: { minWidth: 104 },
  swatch: { height: 48, borderRadius: 10, borderWidth: 1, marginBottom: 6 },
  name: { fontSize: 13, lineHeight: 18 },
  value: { fontSize: 12, lineHeight: 16 },
  card: { padding: 16, borderRadius: 12, borderWidth: 1, gap: 8 },
  sentence: { fontSize: 16, lineHeight: 22 },
  page: { flex: 1 },
  bar: { height: 56, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 18, fontWeight: '600' },
  tabs: { flexDirection: 'row', justifyContent: 'space-around' },
  tab: { fontSize: 13 },
});
