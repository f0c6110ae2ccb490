// Takes a video's place, in black, when it can't be played.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Text } from '@/platform/ui/text';
import { RippleTouchable } from '@/platform/ui/touch';

interface Props {
  /** Without it, there is no button. */
  onRetry?(): void;
  style?: StyleProp<ViewStyle>;
}

export const PlaybackError = ({ onRetry, style }: Props) => (
  <View style={[styles.error, style]}>
    <Text accessibilityRole="alert" style={styles.message}>
      Can't play video
    </Text>
    {onRetry && (
      <RippleTouchable accessibilityRole="button" onPress={onRetry} style={styles.retry}>
        <Text style={styles.retryLabel}>TRY AGAIN</Text>
      </RippleTouchable>
    )}
  </View>
);

const styles = StyleSheet.create({
  error: { alignItems: 'center', justifyContent: 'center', padding: 20 },
  message: { color: Colors.WHITE, fontSize: 16, textAlign: 'center' },
  retry: { minHeight: 44, marginTop: 12, paddingHorizontal: 16, justifyContent: 'center' },
  retryLabel: { color: Colors.WHITE, fontSize: 14, fontWeight: '600' },
});
