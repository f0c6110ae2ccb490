// A spinner, by default centered in all the space of its parent.
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';

interface Props {
  /** Replaces the default layout. */
  style?: StyleProp<ViewStyle>;
  size?: 'small' | 'large';
  color?: string;
}

export function LoadingView({ style = styles.fill, size = 'large', color }: Props) {
  const { text } = useTheme().themeColors;
  return (
    <View style={style}>
      <ActivityIndicator accessibilityLabel="Loading" color={color ?? text.secondary} size={size} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
