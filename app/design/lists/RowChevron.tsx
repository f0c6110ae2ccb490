import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { useTheme } from '@/app/design/theme/useTheme';

interface Props {
  size?: number;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The chevron at the right edge of a row that opens another screen. */
export function RowChevron({ size = 18, color, containerStyle }: Props) {
  const { image } = useTheme().themeColors;
  return (
    <View style={[styles.box, containerStyle]}>
      <SvgIcon
        name="RightChevron"
        width={size}
        height={size}
        fill={color ?? image.rowIndicator}
        style={styles.chevron}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 20, justifyContent: 'center' },
  chevron: { alignSelf: 'flex-end', marginEnd: -5 },
});
