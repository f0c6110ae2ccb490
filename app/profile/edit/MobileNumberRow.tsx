// The stored mobile number. It looks like a field, but a press opens the change of number.
import { StyleSheet } from 'react-native';
import { getAccessibilityAttributes, touchSlop } from '@/app/design/basics/accessibility';
import { InputRow } from '@/app/design/forms/InputRow';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { ProfileDetailsLabels } from '@/app/profile/names';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  country: string;
  number: string;
  disabled: boolean;
  onPress(): void;
}

export const MobileNumberRow = (props: Props) => (
  <InputRow disabled={props.disabled} header={ProfileDetailsLabels.MOBILE_NUMBER} showDot showHeader>
    <NumberButton {...props} />
  </InputRow>
);

function NumberButton({ country, number, disabled, onPress }: Props) {
  const styles = useThemedStyles(createStyles);
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes(`Mobile number ${country} ${number}`.trim(), 'button')}
      disabled={disabled}
      hitSlop={touchSlop(Metrics.buttonSize, height)}
      onPress={onPress}
      style={styles.button}
    >
      <Icon name="ui-smartphone" iconType={IconType.UI} size={Fonts.size.largest} style={styles.icon} />
      <Text style={[styles.text, disabled && styles.disabled]}>{country}</Text>
      <Text style={[styles.text, styles.number, disabled && styles.disabled]}>{number}</Text>
    </TouchableOpacity>
  );
}

const height = 40;

const createStyles = ({ themeColors: { background, text } }: Theme) => {
  const color = text.primary;
  return StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight: height,
      paddingVertical: 7,
      borderBottomWidth: 1,
      borderBottomColor: background.separator,
    },
    icon: { color },
    text: { fontSize: Fonts.size.large, color },
    number: { ...getFontStyleForWeight(Fonts.weight.semibold), flexShrink: 1 },
    disabled: { color: text.disabled },
  });
};
