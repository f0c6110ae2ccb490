import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '../../../platform/text';
import { featureFlags } from '../../shell/flags';
import { roleOr } from '../basics/roleOr';
import { useTheme } from '../theme/useTheme';
import { Colors } from '../tokens/colors';

interface Props<Navigation> {
  text?: string;
  onPress?: (navigation: Navigation) => void;
  /** Handed to `onPress`. */
  navigation?: Navigation;
  isLinkDisabled?: boolean;
  color?: string;
  textStyle?: StyleProp<TextStyle>;
}

const weight = featureFlags.APP_UI_REFRESH() && ({ fontWeight: 'normal' } as const);

/** A link on its own. It takes touches above and below its line. */
export const LinkText = <Navigation,>({ textStyle, ...link }: Props<Navigation>) => (
  <InlineLink {...link} textStyle={[textStyle, styles.touchArea]} />
);

/** The same inside of a text, where other lines may hold links too. */
export function InlineLink<Navigation>({
  text = 'Link',
  onPress,
  navigation,
  isLinkDisabled = false,
  color,
  textStyle,
}: Props<Navigation>) {
  const colors = useTheme().themeColors.text;
  const linkColor = isLinkDisabled
    ? roleOr(colors.disabled, Colors.GREY_LIGHT_100)
    : (color ?? roleOr(colors.primary, Colors.GREY_DARK_300));
  return (
    <Text
      role="link"
      aria-disabled={isLinkDisabled}
      onPress={isLinkDisabled ? undefined : () => onPress?.(navigation as Navigation)}
      style={[textStyle, weight, { color: linkColor, textDecorationLine: 'underline' }]}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({ touchArea: { marginVertical: -14, paddingVertical: 14 } });
