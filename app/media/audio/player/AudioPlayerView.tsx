// The full-screen audio player. It is black in light and in dark mode.
import type { ReactNode, Ref } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import AudioIllustration from '@/app/artwork/illustrations/AudioIllustration';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { PlayerButton, PlayerSpinner, PlayPauseButton } from '@/app/media/audio/PlayerButtons';
import type { PlaybackState } from '@/app/media/audio/playbackState';
import { SKIP_BACKWARD_SECONDS, SKIP_FORWARD_SECONDS } from '@/app/media/skipSteps';
import { CachedPicture } from '@/platform/ui/picture';
import { useSafeArea } from '@/platform/ui/safeArea';
import { Text } from '@/platform/ui/text';
import { Backdrop } from './Backdrop';
import { SeekBar } from './SeekBar';

export type DownloadState = 'notDownloaded' | 'downloading' | 'downloaded';

/** In the order in which the speed button offers them. */
export const playbackRates = [1, 1.5, 2, 0.5] as const;

export interface AudioPlayerViewProps {
  title?: string | null;
  subtitle?: string | null;
  artwork?: string | null;
  /** Both in seconds. */
  duration?: number | null;
  position?: number;
  playbackState: PlaybackState;
  /** Without one, there is no download control. */
  downloadState?: DownloadState | null;
  /** Without one, there is no speed button. */
  playbackRate?: number | null;
  downloadButtonRef?: Ref<ViewInstance>;
  renderGoogleCastButton(): ReactNode;
  renderAirplayButton(): ReactNode;
  onPlay(): void;
  onPause(): void;
  onClose(): void;
  onRewind(): void;
  onForward(): void;
  onDownload(): void;
  onPressDownloaded(): void;
  onChangeRate(): void;
  onChangePosition(seconds: number): void;
}

export function AudioPlayerView({
  title,
  subtitle,
  artwork,
  duration,
  position = 0,
  playbackState,
  downloadState,
  playbackRate,
  downloadButtonRef,
  renderGoogleCastButton,
  renderAirplayButton,
  onPlay,
  onPause,
  onClose,
  onRewind,
  onForward,
  onDownload,
  onPressDownloaded,
  onChangeRate,
  onChangePosition,
}: AudioPlayerViewProps) {
  const { top, bottom } = useSafeArea();
  const artworkSize = useWindowDimensions().width - 60;
  const offeredRate = playbackRates.find(rate => rate === playbackRate);

  return (
    <View testID="audioPlayer" style={styles.screen}>
      <Backdrop artwork={artwork} artworkSize={artworkSize} />
      <View style={[styles.topRow, { marginTop: top + 8 }]}>
        <PlayerButton icon="DownArrow" label="Minimize player" size={24} onPress={onClose} />
        <View style={styles.gap} />
        {renderGoogleCastButton()}
        {renderAirplayButton()}
        {downloadState === 'notDownloaded' && (
          <PlayerButton
            ref={downloadButtonRef}
            icon="Download"
            label="Download"
            size={24}
            onPress={onDownload}
          />
        )}
        {downloadState === 'downloading' && <PlayerSpinner label="Downloading" size={24} />}
        {downloadState === 'downloaded' && (
          <PlayerButton icon="Downloaded" label="Downloaded" size={24} onPress={onPressDownloaded} />
        )}
        {offeredRate && (
          <PlayerButton
            icon={`Speed${offeredRate}x`}
            label={`Speed ${offeredRate}x`}
            size={44}
            height={32}
            onPress={onChangeRate}
          />
        )}
      </View>
      <Spacer />
      <Artwork uri={artwork} maxSize={artworkSize} />
      <Spacer />
      <View style={styles.texts}>
        <Text
          accessibilityRole={title ? 'header' : undefined}
          numberOfLines={3}
          maxFontSizeMultiplier={1.5}
          style={styles.title}
        >
          {title}
        </Text>
        {!!subtitle && (
          <Text numberOfLines={3} maxFontSizeMultiplier={1.5} style={styles.subtitle}>
            {subtitle}
          </Text>
        )}
      </View>
      <Spacer />
      <View style={styles.controls}>
        <PlayerButton
          icon={`Rewind${SKIP_BACKWARD_SECONDS}`}
          label={`Back ${SKIP_BACKWARD_SECONDS} seconds`}
          size={40}
          onPress={onRewind}
        />
        <PlayPauseButton
          playbackState={playbackState}
          size={80}
          spinnerSize={48}
          onPlay={onPlay}
          onPause={onPause}
        />
        <PlayerButton
          icon={`Forward${SKIP_FORWARD_SECONDS}`}
          label={`Forward ${SKIP_FORWARD_SECONDS} seconds`}
          size={40}
          onPress={onForward}
        />
      </View>
      <Spacer />
      <SeekBar
        position={position}
        duration={duration ?? 0}
        disabled={playbackState === 'loading' || !duration}
        onChangePosition={onChangePosition}
      />
      <View style={[styles.spacer, { marginBottom: bottom }]} />
    </View>
  );
}

const Spacer = () => <View style={styles.spacer} />;

/** The only part that shrinks, on a short screen or under long texts. */
const Artwork = ({ uri, maxSize }: { uri?: string | null; maxSize: number }) => (
  <View style={[styles.artworkRow, { height: maxSize }]}>
    <View style={styles.artwork}>
      <AudioIllustration size="80%" />
      {/* A home card's picture is wide and may carry a title: it is shown whole, over a blurred copy. */}
      {!!uri && (
        <>
          <CachedPicture source={{ uri }} blurRadius={20} style={StyleSheet.absoluteFill} />
          <CachedPicture source={{ uri }} resizeMode="contain" style={StyleSheet.absoluteFill} />
        </>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: Colors.BLACK },
  topRow: { flexDirection: 'row', alignItems: 'center', minHeight: 48, marginHorizontal: 28 },
  gap: { flex: 1 },
  spacer: { flexGrow: 1, minHeight: 20 },
  artworkRow: { flexShrink: 1, alignItems: 'center' },
  artwork: {
    flex: 1,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: Colors.GREY_DARK_300,
  },
  texts: { gap: 8, marginHorizontal: 30 },
  title: {
    ...getFontStyleForWeight(Fonts.weight.semibold),
    color: Colors.WHITE,
    fontSize: Fonts.size.larger,
    textAlign: 'center',
  },
  subtitle: {
    ...getFontStyleForWeight(Fonts.weight.regular),
    color: Colors.WHITE,
    fontSize: Fonts.size.normal,
    textAlign: 'center',
  },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 60,
  },
});
