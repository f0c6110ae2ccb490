// A row of the settings or the profile editor, with its arrow and divider.
import { type AccessibilityRole, StyleSheet, View } from 'react-native';
import { Icon } from '@/app/design/icons/Icon';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  title: string;
  /** The current value, at the row's end. */
  subtitle?: string | null;
  /** Without it the row is disabled. */
  action?(): void;
  /**
   * Off by default, even when the row has an `action`.
   */
  showArrow?: boolean;
  accessibilityLabel?: string;
  accessibilityRole?: AccessibilityRole;
}

/** Leaves room for two texts side by side. */
const mostGrowth = 1.5;

/**
 * Draws the row and a divider beneath it, so a list of rows needs no separators of its own. The
 * title grows to fill the width and pushes the subtitle and arrow to the end; an empty or null
 * subtitle takes no space.
 */
export function ListItemSetting({
  title,
  subtitle,
  action,
  showArrow = false,
  accessibilityLabel,
  accessibilityRole = 'button',
}: Props) {
  // Both texts pass their one-line limit through this hook, so title and subtitle follow the same
  // rule.
  const limitLines = useLineLimit();
  const styles = useThemedStyles(listItemSettingStyles);
  return (
    <View>
      <TouchableOpacity
        accessibilityLabel={accessibilityLabel}
        accessibilityRole={accessibilityRole}
        disabled={!action}
        onPress={() => action?.()}
        style={styles.row}
      >
        <Text maxFontSizeMultiplier={mostGrowth} numberOfLines={limitLines(1)} style={styles.title}>
          {title}
        </Text>
        {!!subtitle && (
          <Text maxFontSizeMultiplier={mostGrowth} numberOfLines={limitLines(1)} style={styles.subtitle}>
            {subtitle}
          </Text>
        )}
        {showArrow && <ListItemSettingArrowIcon />}
      </TouchableOpacity>
      <ListItemSettingDivider />
    </View>
  );
}

/**
 * Calls a hook, so it must be rendered as an element: called as a plain function behind
 * `showArrow`, it would change the hook order of the row.
 */
export const ListItemSettingArrowIcon = () => (
  <Icon name="arrow-68" size={14} style={useThemedStyles(listItemSettingStyles).arrow} />
);

/**
 * Fetches its own styles, so it can also be rendered outside a `ListItemSetting`.
 */
export const ListItemSettingDivider = () => <View style={useThemedStyles(listItemSettingStyles).divider} />;

/**
 * The row's left margin of -8 and padding of 8 cancel out, so the title stays where it would be
 * without either. The subtitle is held to 45% of the width, so a long value can't squeeze out the
 * title. `minHeight` instead of a fixed height lets the row grow with larger text.
 */
export const listItemSettingStyles = ({ themeColors: { background, image, text } }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight: 60,
      paddingVertical: 8,
      // Leaves room for the focus ring, which lies inside the row.
      marginLeft: -8,
      paddingLeft: 8,
      paddingRight: 10,
    },
    title: {
      flexGrow: 1,
      flexShrink: 1,
      fontSize: Fonts.size.normal,
      color: text.primary,
    },
    subtitle: {
      maxWidth: '45%',
      fontSize: Fonts.size.normal,
      color: text.tertiary,
    },
    arrow: { color: image.rowIndicator },
    divider: {
      height: StyleSheet.hairlineWidth,
      backgroundColor: background.separator,
    },
  });
