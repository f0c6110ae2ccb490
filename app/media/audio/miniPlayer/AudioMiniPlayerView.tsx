// The row above the tab bar that shows and controls the current audio.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { PlayerButton, PlayPauseButton } from '@/app/media/audio/PlayerButtons';
import type { PlaybackState } from '@/app/media/audio/playbackState';
import { SKIP_BACKWARD_SECONDS } from '@/app/media/skipSteps';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

export interface AudioMiniPlayerViewProps {
  primaryColor: string;
  secondaryColor: string;
  backgroundColor: string;
  title?: string | null;
  subtitle?: string | null;
  /** Both in seconds. */
  duration?: number | null;
  position: number;
  playbackState: PlaybackState;
  isTabHidden: boolean;
  onPlay(): void;
  onPause(): void;
  onRewind(): void;
  onClose(): void;
  onPress(): void;
}

/** With the video mini player in the app, both look alike. */
const matchesVideoPlayer = featureFlags.VIDEO_PLAYER();

/** The player keeps its height, however large texts are. */
const mostGrowth = 1.3;

export function AudioMiniPlayerView({
  primaryColor,
  secondaryColor,
  backgroundColor,
  title,
  subtitle,
  duration,
  position,
  playbackState,
  isTabHidden,
  onPlay,
  onPause,
  onRewind,
  onClose,
  onPress,
}: AudioMiniPlayerViewProps) {
  const { isDarkMode } = useTheme();
  if (isTabHidden) return null;
  const isLoading = playbackState === 'loading';
  const progressColor = matchesVideoPlayer ? Colors.BLUE : primaryColor;
  const trackColor = isDarkMode ? Colors.WHITE_ALPHA_16 : Colors.GREY_LIGHT_250_ALPHA_60;

  return (
    <View testID="audioMiniPlayer" style={[styles.row, { backgroundColor }]}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={['Open player', title, subtitle].filter(Boolean).join(', ')}
        style={styles.texts}
        onPress={() => onPress()}
      >
        <Text
          maxFontSizeMultiplier={mostGrowth}
          numberOfLines={1}
          style={[styles.title, { color: secondaryColor }]}
        >
          {title}
        </Text>
        {!!subtitle && (
          <Text
            maxFontSizeMultiplier={mostGrowth}
            numberOfLines={1}
            style={[styles.subtitle, { color: secondaryColor }]}
          >
            {subtitle}
          </Text>
        )}
      </TouchableOpacity>
      <PlayerButton
        icon={isLoading ? 'Rewind' : `Rewind${SKIP_BACKWARD_SECONDS}`}
        label={`Back ${SKIP_BACKWARD_SECONDS} seconds`}
        size={28}
        color={isLoading ? secondaryColor : primaryColor}
        disabled={isLoading}
        onPress={onRewind}
      />
      <PlayPauseButton
        playbackState={playbackState}
        size={48}
        color={primaryColor}
        spinnerSize={44}
        spinnerColor={secondaryColor}
        onPlay={onPlay}
        onPause={onPause}
      />
      <PlayerButton icon="Close" label="Close player" size={28} color={secondaryColor} onPress={onClose} />
      <View style={[styles.track, matchesVideoPlayer && { backgroundColor: trackColor }]}>
        {!!duration && (
          <View
            testID="audioProgress"
            style={[
              styles.progress,
              { width: `${100 * Math.min(position / duration, 1)}%`, backgroundColor: progressColor },
            ]}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingRight: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.BLACK_ALPHA_30,
  },
  texts: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingLeft: 20 },
  title: { ...getFontStyleForWeight(Fonts.weight.semibold), fontSize: Fonts.size.small },
  subtitle: { ...getFontStyleForWeight(Fonts.weight.regular), marginTop: 4, fontSize: Fonts.size.smaller },
  track: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 2,
    ...(matchesVideoPlayer ? { bottom: 0 } : { top: 0 }),
  },
  progress: { height: '100%' },
});
