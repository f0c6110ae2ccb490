import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { Colors } from '@/app/design/tokens/colors';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  text: string;
  textColor?: string;
  backgroundColor?: string;
  onPress(): void;
  /** Places the banner, for instance below a header. */
  containerStyle?: StyleProp<ViewStyle>;
}

/** A one-sentence banner, overlaid on the top of its parent. */
export const Banner = ({ text, textColor, backgroundColor, onPress, containerStyle }: Props) => (
  <TouchableOpacity
    {...getAccessibilityAttributes(text, 'button')}
    onPress={onPress}
    style={[bannerStyles.touchableContainer, containerStyle]}
  >
    <View style={[bannerStyles.banner, !!backgroundColor && { backgroundColor }]}>
      <Text style={[bannerStyles.text, !!textColor && { color: textColor }]}>{text}</Text>
    </View>
  </TouchableOpacity>
);

export const bannerStyles = StyleSheet.create({
  touchableContainer: { position: 'absolute', flex: 1, width: '100%' },
  // A minimum: in large text, the sentence takes a second line.
  banner: { justifyContent: 'center', minHeight: 45, backgroundColor: Colors.GREY_DARK_200 },
  text: { paddingHorizontal: 10, textAlign: 'center', color: Colors.WHITE },
});
