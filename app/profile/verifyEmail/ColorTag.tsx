import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIllustrationTint } from '@/app/artwork/tint';
import { featureFlags } from '@/app/core/config/flags';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

export interface ColorTagProps {
  color: string;
  text: string;
  style?: StyleProp<ViewStyle>;
}

/** A small label on a pale tint of its own color. */
export function ColorTag({ color, text, style }: ColorTagProps) {
  const backgroundColor = useIllustrationTint(color, 0.16);
  return (
    <View style={[styles.tag, { backgroundColor }, style]}>
      <Text style={[styles.text, { color }]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 4 },
  text: {
    fontSize: featureFlags.APP_UI_REFRESH() ? Fonts.size.smallest : Fonts.size.tiny,
    ...getFontStyleForWeight(Fonts.weight.bold),
  },
});
