import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useTheme } from '@/app/design/theme/useTheme';
import { Text } from '@/platform/ui/text';

interface Props<Navigation> {
  text?: string;
  onPress?: (navigation: Navigation) => void;
  /** Handed to `onPress`. */
  navigation?: Navigation;
  isLinkDisabled?: boolean;
  color?: string;
  textStyle?: StyleProp<TextStyle>;
}

export function LinkText<Navigation>({
  text = 'Link',
  onPress,
  navigation,
  isLinkDisabled = false,
  color,
  textStyle,
}: Props<Navigation>) {
  const colors = useTheme().themeColors.text;
  const weight = featureFlags.APP_UI_REFRESH() && ({ fontWeight: 'normal' } as const);
  const linkColor = isLinkDisabled ? colors.disabled : (color ?? colors.primary);
  return (
    <Text
      role="link"
      aria-disabled={isLinkDisabled}
      onPress={isLinkDisabled ? undefined : () => onPress?.(navigation as Navigation)}
      style={[weight, textStyle, styles.touchArea, { color: linkColor, textDecorationLine: 'underline' }]}
    >
      {text}
    </Text>
  );
}

/** On its own, a link takes touches above and below its line; inside a text this counts for nothing. */
const styles = StyleSheet.create({ touchArea: { marginVertical: -14, paddingVertical: 14 } });
