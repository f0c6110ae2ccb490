import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Text } from '@/platform/ui/text';

interface Props {
  count?: number;
  /** Its height and its least width. */
  size?: number;
  color?: string;
  backgroundColor?: string;
  /** The text's color when absent. */
  borderColor?: string;
  borderWidth?: number;
  fontSize?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A badge with a count, up to nine. */
export const CountBadge = ({
  count = 0,
  size = 16,
  color = Colors.WHITE,
  backgroundColor = Colors.RED,
  borderColor = color,
  borderWidth,
  fontSize,
  containerStyle,
}: Props) => (
  <View style={containerStyle}>
    <View
      style={[
        styles.disc,
        { minWidth: size, height: size, borderRadius: size / 2, backgroundColor, borderColor, borderWidth },
      ]}
    >
      <Text allowFontScaling={false} style={[styles.count, { color, fontSize }]}>
        {` ${count > 9 ? '9+' : count} `}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  disc: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  count: { paddingHorizontal: 1, backgroundColor: Colors.TRANSPARENT },
});
