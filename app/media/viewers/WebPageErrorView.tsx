// Shown in place of a web page that couldn't be loaded.
import { StyleSheet, View } from 'react-native';
import { getPrimaryColor } from '@/app/design/church/colors';
import type { Settings } from '@/app/design/church/settings';
import { Icon } from '@/app/design/icons/Icon';
import { useTheme } from '@/app/design/theme/useTheme';
import { Text } from '@/platform/ui/text';
import { RippleTouchable } from '@/platform/ui/touch';

interface Props {
  settings?: Settings;
  onRetry(): void;
}

export function WebPageErrorView({ settings, onRetry }: Props) {
  const { themeColors, isDarkMode } = useTheme();
  const { background, text, primary } = themeColors;
  const buttonColor = settings ? getPrimaryColor(settings, isDarkMode) : primary.default;
  return (
    <View style={[styles.view, { backgroundColor: background.default }]}>
      <Icon name="cloud-delete" size={98} style={{ color: text.quaternary }} />
      <Text accessibilityRole="alert" style={[styles.message, { color: text.secondary }]}>
        Can't load webpage
      </Text>
      <RippleTouchable accessibilityRole="button" hitSlop={4} onPress={onRetry} style={styles.button}>
        <Text style={[styles.label, { color: buttonColor }]}>TRY AGAIN</Text>
      </RippleTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 20 },
  message: { marginTop: 8, fontSize: 16, textAlign: 'center' },
  button: { minWidth: 90, minHeight: 36, marginTop: 15, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 14, fontWeight: '600' },
});
