import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

interface Props {
  text: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A short label over an image, such as "featured" or a duration. */
export const OverlayLabel = ({ text, containerStyle, textStyle }: Props) => (
  <View style={[styles.chip, containerStyle]}>
    <Text style={[styles.text, textStyle]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    minHeight: 30,
    paddingHorizontal: 10,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.BLACK_ALPHA_60,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: Colors.WHITE_ALPHA_20,
  },
  text: { color: Colors.WHITE, fontSize: Fonts.size.smaller, fontWeight: Fonts.weight.semibold },
});
