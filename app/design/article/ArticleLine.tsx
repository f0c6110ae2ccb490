import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';

/** A horizontal rule in an article. */
export function ArticleLine({ color }: { color?: string }) {
  const { isDarkMode, themeColors } = useTheme();
  // The phone's own border color is black.
  const borderBottomColor = color || (isDarkMode ? themeColors.text.primary : undefined);
  return <View style={[styles.line, !!borderBottomColor && { borderBottomColor }]} />;
}

const styles = StyleSheet.create({ line: { marginBottom: 20, borderBottomWidth: 2 } });
