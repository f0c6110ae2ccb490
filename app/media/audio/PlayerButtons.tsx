// The icon buttons that the full player and the mini player share.
import type { Ref } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewInstance } from 'react-native';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import type { svgIcons } from '@/app/design/icons/svgIcons';
import { Colors } from '@/app/design/tokens/colors';
import { Metrics } from '@/app/design/tokens/metrics';
import { DeviceUtil } from '@/platform/device';
import { TouchableOpacity } from '@/platform/ui/touch';
import type { PlaybackState } from './playbackState';

interface PlayerButtonProps {
  icon: keyof typeof svgIcons;
  /**
   * Spoken by screen readers; the button shows no text.
   */
  label: string;
  size: number;
  /** The icon's height, if it isn't square. */
  height?: number;
  color?: string;
  disabled?: boolean;
  onPress(): void;
  ref?: Ref<ViewInstance>;
}

/**
 * `onPress` is called without arguments, so a handler with an optional parameter never receives
 * the press event by mistake.
 */
export const PlayerButton = ({
  icon,
  label,
  size,
  height = size,
  color = Colors.WHITE,
  disabled,
  onPress,
  ref,
}: PlayerButtonProps) => (
  <TouchableOpacity
    ref={ref}
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    style={styles.button}
    onPress={() => onPress()}
  >
    <SvgIcon name={icon} width={size} height={height} fill={color} />
  </TouchableOpacity>
);

interface PlayerSpinnerProps {
  label: string;
  /** An iPhone has only a small and a large spinner, and takes the nearer one. */
  size: number;
  /** The size of the icon that it replaces. */
  boxSize?: number;
  color?: string;
}

/**
 * The box takes the size of the icon that the spinner replaces, though never less than the minimum
 * of `styles.button`, so the controls beside it stay where they are.
 */
export function PlayerSpinner({ label, size, boxSize = size, color = Colors.WHITE }: PlayerSpinnerProps) {
  // The two iOS spinners measure 20 and 36 points, and 28 lies halfway: a size of 28 gives the
  // small one, 29 the large one.
  const iosSize = size > 28 ? 'large' : 'small';
  return (
    <View style={[styles.button, { width: boxSize, height: boxSize }]}>
      <ActivityIndicator
        accessibilityLabel={label}
        color={color}
        size={DeviceUtil.os === 'ios' ? iosSize : size}
      />
    </View>
  );
}

interface PlayPauseButtonProps {
  playbackState: PlaybackState;
  size: number;
  color?: string;
  spinnerSize: number;
  spinnerColor?: string;
  onPlay(): void;
  onPause(): void;
}

/**
 * Shows one control for the playback state. Colors left out arrive as undefined, so the defaults
 * of the button and the spinner apply.
 */
export function PlayPauseButton({
  playbackState,
  size,
  color,
  spinnerSize,
  spinnerColor,
  onPlay,
  onPause,
}: PlayPauseButtonProps) {
  // While audio loads there is nothing to press. The icon's `size` is passed on as the box, apart
  // from the spinner's own size.
  if (playbackState === 'loading') {
    return <PlayerSpinner label="Loading" size={spinnerSize} boxSize={size} color={spinnerColor} />;
  }
  // Every state other than loading and playing offers Play.
  return playbackState === 'playing' ? (
    <PlayerButton icon="Pause" label="Pause" size={size} color={color} onPress={onPause} />
  ) : (
    <PlayerButton icon="PlayRounded" label="Play" size={size} color={color} onPress={onPlay} />
  );
}

/**
 * The minimum size gives small icons a large enough area to press; the icon is centered in it.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: Metrics.buttonSize,
    minHeight: Metrics.buttonSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
