import { StyleSheet, View } from 'react-native';
import { touchSlop } from '@/app/design/basics/accessibility';
import { roleOr } from '@/app/design/basics/roleOr';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  /** The chosen value. */
  label?: string;
  /** Says what is chosen, also while nothing is. */
  accessibilityLabel?: string;
  openPicker?: () => void;
  color?: string;
  /** A glyph of the interface icons. */
  icon?: string;
  /** Shows the line in `color`. */
  highlight?: boolean;
  /** Anything truthy turns the line red. */
  error?: unknown;
  disabled?: boolean;
}

/** A field that opens a picker instead of taking text. */
export function DropdownField(props: Props) {
  const { label, accessibilityLabel, openPicker, color, icon, highlight, error, disabled = false } = props;
  const styles = useThemedStyles(createStyles);
  const { text } = useTheme().themeColors;
  const tint = { color: disabled ? text.disabled : color };
  return (
    <View style={[styles.line, highlight && { borderBottomColor: color }, !!error && styles.lineInError]}>
      <TouchableOpacity
        accessibilityLabel={accessibilityLabel}
        accessibilityRole="button"
        disabled={disabled}
        hitSlop={touchSlop(Metrics.buttonSize, height)}
        onPress={openPicker}
        style={styles.field}
      >
        {!!icon && <Icon name={icon} iconType={IconType.UI} size={Fonts.size.largest} style={styles.icon} />}
        <Text style={[styles.label, tint]}>{label}</Text>
        <Icon
          name="ui-arrow-down"
          iconType={IconType.UI}
          size={Fonts.size.large}
          style={[styles.arrow, tint]}
        />
      </TouchableOpacity>
    </View>
  );
}

const height = 40;

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    line: {
      alignSelf: 'stretch',
      borderBottomWidth: 1,
      borderBottomColor: background.separator,
    },
    lineInError: { borderBottomColor: text.error },
    field: { flexDirection: 'row', alignItems: 'center', minHeight: height },
    icon: { color: roleOr(text.primary, undefined) },
    label: { marginLeft: 7, paddingVertical: 8, fontSize: Fonts.size.large },
    arrow: { marginHorizontal: 10 },
  });
