import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

interface Props {
  title: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A list's section title. */
export const ListHeader = ({ title, containerStyle }: Props) => (
  <View style={[styles.container, containerStyle]}>
    <Text accessibilityRole="header" style={[styles.title, { color: useTheme().themeColors.text.primary }]}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  container: { marginBottom: 10 },
  title: {
    ...getFontStyleForWeight(Fonts.weight.bold),
    fontSize: Fonts.size.normal,
    textTransform: 'uppercase',
  },
});
