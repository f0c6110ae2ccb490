// Shown in place of a message or a poll that neither the phone nor the server has.
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app/design/icons/Icon';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

export function MessageUnavailable() {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.area}>
      <Icon name="bubble-delete-3" size={98} style={styles.icon} />
      <Text accessibilityRole="alert" style={styles.text}>
        This message is unavailable
      </Text>
    </View>
  );
}

const createStyles = ({ themeColors: { background }, isDarkMode }: Theme) =>
  StyleSheet.create({
    area: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 16,
      padding: 20,
      backgroundColor: isDarkMode ? background.default : Colors.WHITE,
    },
    icon: { color: Colors.GREY_LIGHT_100 },
    text: { color: Colors.GREY_LIGHT_100, fontSize: Fonts.size.large, textAlign: 'center' },
  });
