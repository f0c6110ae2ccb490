// Debug screen that shows the props of the church-management module's screens instead of rendering them.
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import type { ModuleScreenProps } from '@/app/navigation/containerProps';
import { Text } from '@/platform/ui/text';
import { useHostHeader } from './useHostHeader';

export function HMTDebugScreen({ isBackEnabled, moduleName, renderProfileButton }: ModuleScreenProps) {
  useHostHeader();
  const { text, background } = useTheme().themeColors;
  const color = { color: text.primary };
  const heading = [styles.heading, color];
  const value = [styles.value, color];
  return (
    <ScrollView style={styles.page}>
      <Text style={heading}>isBackEnabled</Text>
      <Text style={value}>{String(isBackEnabled)}</Text>
      <Text style={heading}>moduleName</Text>
      <Text style={value}>{moduleName}</Text>
      <Text style={heading}>renderProfileButton</Text>
      <View style={[styles.bar, { backgroundColor: background.navigationBar }]}>{renderProfileButton()}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { margin: 16 },
  heading: {
    ...getFontStyleForWeight(Fonts.weight.bold),
    fontSize: Fonts.size.normal,
    marginBottom: 8,
  },
  value: { marginBottom: 16 },
  bar: { alignItems: 'flex-start' },
});
