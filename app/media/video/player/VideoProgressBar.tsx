// The thin line along the mini player that shows how much of the video has played.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { useVideoProgress } from './VideoContext';

export function VideoProgressBar({ style }: { style?: StyleProp<ViewStyle> }) {
  const progress = Math.min(useVideoProgress() || 0, 1);
  return (
    <View style={[styles.track, style]}>
      <View style={[styles.line, { width: `${progress * 100}%` }]} testID="video-progress" />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { pointerEvents: 'none' },
  line: { height: 3, backgroundColor: Colors.BLUE },
});
