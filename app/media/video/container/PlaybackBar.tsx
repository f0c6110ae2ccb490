// The control bar under a container's video: play or pause, the position and the elapsed time.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingView } from '@/app/design/basics/LoadingView';
import { Icon } from '@/app/design/icons/Icon';
import { useTheme } from '@/app/design/theme/useTheme';
import { DeviceUtil } from '@/platform/device';
import { Slider } from '@/platform/ui/slider';
import { Text } from '@/platform/ui/text';
import { RippleTouchable } from '@/platform/ui/touch';
import { formatElapsedTime } from './formatElapsedTime';

interface Props {
  color: string;
  isPaused: boolean;
  /** In seconds; absent until the video has loaded. */
  duration?: number;
  currentTime: number;
  onTogglePaused(): void;
  onSeek(seconds: number): void;
}

export function PlaybackBar({ color, isPaused, duration, currentTime, onTogglePaused, onSeek }: Props) {
  const { background, text } = useTheme().themeColors;
  const [draggedValue, setDraggedValue] = useState<number>();
  const elapsed = formatElapsedTime(currentTime);

  function release(value: number) {
    setDraggedValue(undefined);
    if (duration && value > 0) onSeek(value * duration);
  }

  return (
    <View style={[styles.bar, { backgroundColor: background.default }]}>
      <RippleTouchable
        accessibilityRole="button"
        accessibilityLabel={isPaused ? 'Play' : 'Pause'}
        onPress={onTogglePaused}
        style={styles.button}
      >
        <Icon name={isPaused ? 'play-1' : 'pause-1'} size={18} filled style={{ color }} />
      </RippleTouchable>
      <View style={styles.progress}>
        <Slider
          accessibilityLabel="Video position"
          accessibilityValueText={elapsed}
          value={draggedValue ?? (duration ? currentTime / duration : 0)}
          disabled={!duration}
          onValueChange={setDraggedValue}
          onSlidingComplete={release}
          minimumTrackTintColor={color}
          maximumTrackTintColor={text.quaternary}
          thumbTintColor={color}
          thumbSize={DeviceUtil.os === 'ios' ? 30 : 24}
          trackHeight={2}
          style={styles.slider}
        />
        {duration === undefined ? (
          <LoadingView size="small" style={styles.time} />
        ) : (
          <Text style={[styles.time, styles.label, { color: text.secondary }]}>{elapsed}</Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 50, flexDirection: 'row' },
  button: { width: '20%', alignItems: 'center', justifyContent: 'center' },
  progress: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  slider: { flex: 1 },
  time: { minWidth: 64, paddingHorizontal: 12 },
  label: { fontSize: 12, fontVariant: ['tabular-nums'], textAlign: 'center' },
});
