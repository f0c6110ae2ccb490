import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

/** One of the values in a picker. */
export interface Option {
  /** Unique in its list; what a choice reports. */
  value: string;
  label: string;
  /** Behind the label, quieter: a country's code. */
  extraLabel?: string;
}

interface Props extends Omit<Option, 'value'> {
  selected?: boolean;
  /** The selected option's color. */
  color?: string;
  optionStyle?: StyleProp<ViewStyle>;
  fontStyle?: StyleProp<TextStyle>;
}

export function PickerOption({ label, extraLabel, selected = false, color, optionStyle, fontStyle }: Props) {
  const styles = useThemedStyles(createStyles);
  const tint = selected && { color };
  return (
    <View style={[styles.option, optionStyle]}>
      <Text style={[styles.text, fontStyle, tint]}>
        {label}
        {!!extraLabel && (
          <>
            <Text style={[styles.bullet, tint]}>{'\u2002•\u2002'}</Text>
            <Text style={[styles.extraLabel, tint]}>{extraLabel}</Text>
          </>
        )}
      </Text>
      {selected && <Icon name="ui-tick" iconType={IconType.UI} size={Fonts.size.larger} style={{ color }} />}
    </View>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    option: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 10,
      padding: 20,
      backgroundColor: background.card,
    },
    text: {
      ...getFontStyleForWeight(Fonts.weight.light),
      flexShrink: 1,
      fontSize: Fonts.size.large,
      color: roleOr(text.primary, Colors.BLACK),
    },
    bullet: { color: roleOr(background.separator, Colors.GREY_LIGHT_100) },
    extraLabel: { color: roleOr(text.tertiary, Colors.GREY_LIGHT_100) },
  });
