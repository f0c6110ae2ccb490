// The title above a group of settings rows.
import { type AccessibilityRole, StyleSheet } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

interface Props {
  title: string;
  accessibilityLabel?: string;
  accessibilityRole?: AccessibilityRole;
}

/**
 * Announced as a header unless the caller sets another role, which lets screen reader users jump
 * from group to group. Without `accessibilityLabel` the title itself is read.
 */
export const SettingsSectionHeader = ({ title, accessibilityLabel, accessibilityRole = 'header' }: Props) => (
  <Text
    accessibilityLabel={accessibilityLabel}
    accessibilityRole={accessibilityRole}
    style={useThemedStyles(settingsSectionHeaderStyles).title}
  >
    {title}
  </Text>
);

/**
 * The flag is checked when these styles are created and switches between a fixed grey and the
 * theme's color. The margin of 60 above against 10 below sets the title closer to its own rows
 * than to the group before.
 */
export const settingsSectionHeaderStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    title: {
      marginTop: 60,
      marginBottom: 10,
      fontSize: Fonts.size.small,
      fontWeight: Fonts.weight.bold,
      color: featureFlags.DARK_MODE_PLS() ? text.quaternary : Colors.GREY,
    },
  });
