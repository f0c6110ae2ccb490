// Searchable gallery of all glyphs, outlined and filled.
import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { listGlyphs } from '@/app/design/icons/glyphs';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { useTheme } from '@/app/design/theme/useTheme';
import { Text, TextInput } from '@/platform/ui/text';

/**
 * Read once when the module loads; of each glyph entry only the name is kept.
 */
const names = listGlyphs().map(([name]) => name);

function Glyph({ name }: { name: string }) {
  const { text } = useTheme().themeColors;
  const style = { color: text.primary };
  // Names that start with 'ui-' are drawn once with the UI icon type. The others get no type,
  // which leaves the choice to Icon, and are drawn twice, outlined and filled.
  const isUi = name.startsWith('ui-');
  return (
    <View style={styles.glyph}>
      <View style={styles.pair}>
        <Icon name={name} size={28} iconType={isUi ? IconType.UI : undefined} style={style} />
        {!isUi && <Icon name={name} size={28} style={style} filled />}
      </View>
      <Text style={[styles.name, { color: text.secondary }]}>{name}</Text>
    </View>
  );
}

/**
 * The typed word is the only state. The list of matches and the count above the grid are worked
 * out from it on each render, so they cannot drift apart.
 */
export function Glyphs() {
  const { text, background } = useTheme().themeColors;
  const [word, setWord] = useState('');
  // Trimmed and lowercased for the comparison only; the field keeps showing what was typed. Typing
  // ' Arrow ' looks for 'arrow', which is found in a name like 'ui-arrow-up'.
  const wanted = word.trim().toLowerCase();
  // An empty or blank search matches every name, because each string includes the empty string.
  const found = names.filter(name => name.toLowerCase().includes(wanted));
  return (
    <View style={styles.page}>
      <TextInput
        accessibilityLabel="Search glyphs"
        placeholder="Search"
        placeholderTextColor={text.secondary}
        value={word}
        onChangeText={setWord}
        autoCapitalize="none"
        autoCorrect={false}
        style={[styles.search, { color: text.primary, backgroundColor: background.card }]}
      />
      <Text style={[styles.count, { color: text.secondary }]}>
        {found.length} of {names.length}
      </Text>
      <FlashList
        data={found}
        numColumns={3}
        keyExtractor={name => name}
        renderItem={({ item }) => <Glyph name={item} />}
      />
    </View>
  );
}

/**
 * The page has to fill its parent, since FlashList needs a bounded height to scroll and to recycle
 * its cells.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { margin: 16, marginBottom: 8, paddingHorizontal: 16, height: 48, borderRadius: 12, fontSize: 16 },
  count: { marginHorizontal: 16, marginBottom: 8, fontSize: 13 },
  glyph: { alignItems: 'center', paddingHorizontal: 6, paddingVertical: 12, gap: 8 },
  pair: { flexDirection: 'row', gap: 10 },
  name: { fontSize: 12, textAlign: 'center' },
});
