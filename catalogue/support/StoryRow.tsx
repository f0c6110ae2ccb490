import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Several things side by side, on as many lines as they need. */
export const StoryRow = memo(({ children, style }: Props) => (
  <View style={[styles.row, style]}>{children}</View>
));

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
