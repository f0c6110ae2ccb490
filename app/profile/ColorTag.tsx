// Small colored labels, such as the one that says whether an email address is verified.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIllustrationTint } from '@/app/artwork/tint';
import { featureFlags } from '@/app/core/config/flags';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

interface Props {
  color: string;
  text: string;
  style?: StyleProp<ViewStyle>;
}

export const ColorTag = ({ color, text, style }: Props) => (
  <View style={[styles.tag, { backgroundColor: useIllustrationTint(color, 0.16) }, style]}>
    <Text style={[styles.text, { color }]}>{text}</Text>
  </View>
);

export const VerifiedTag = ({ style }: Pick<Props, 'style'>) => (
  <ColorTag
    text="Verified"
    color={useTheme().isDarkMode ? Colors.GREEN : Colors.GREEN_DARK_300}
    style={style}
  />
);

export const UnverifiedTag = ({ style }: Pick<Props, 'style'>) => (
  <ColorTag text="Unverified" color={useTheme().themeColors.text.error} style={style} />
);

const styles = StyleSheet.create({
  tag: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4 },
  text: {
    fontSize: featureFlags.APP_UI_REFRESH() ? Fonts.size.smallest : Fonts.size.tiny,
    fontWeight: Fonts.weight.bold,
  },
});
