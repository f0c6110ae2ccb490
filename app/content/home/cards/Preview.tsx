// The top of a card: its picture, with the featured label and the play buttons over it.
import { StyleSheet, View } from 'react-native';
import { MediaButton } from '@/app/design/buttons/MediaButton';
import { OverlayLabel } from '@/app/design/labels/OverlayLabel';
import type { MediaStatus } from '@/app/media/kinds';
import { isYouTubeUrl } from '@/app/media/videoHosts';
import { FeaturedLabel } from './FeaturedLabel';
import { MediaButtonContainer } from './MediaButtonContainer';
import { PressBackdrop } from './PressBackdrop';
import { PreviewImage } from './PreviewImage';

export interface PreviewProps {
  imageUri?: string;
  previewBgColor?: string;
  width: number;
  height: number;
  isFirst?: boolean;
  featured?: boolean;
  featuredLabel?: string | null;
  videoStatus?: MediaStatus | null;
  audioStatus?: MediaStatus | null;
  videoUrl?: string;
  duration?: string;
  onPressCard?: () => void;
  onPlayAudio?: () => void;
  onPlayVideo?: () => void;
}

export function Preview({
  imageUri,
  previewBgColor,
  width,
  height,
  isFirst,
  featured,
  featuredLabel,
  videoStatus,
  audioStatus,
  videoUrl,
  duration,
  onPressCard,
  onPlayAudio,
  onPlayVideo,
}: PreviewProps) {
  return (
    <View style={[styles.box, { width, height }]}>
      <PreviewImage
        uri={imageUri}
        bgColor={previewBgColor}
        width={width}
        height={height}
        audioStatus={audioStatus}
        videoStatus={videoStatus}
      />
      <PressBackdrop onPress={onPressCard} />
      {!!featuredLabel && (featured || isFirst) && <FeaturedLabel text={featuredLabel} />}
      {!!(audioStatus || videoStatus) && (
        <MediaButtonContainer>
          <MediaButton
            audioStatus={audioStatus ?? undefined}
            videoStatus={videoStatus ?? undefined}
            isYouTube={isYouTubeUrl(videoUrl)}
            onPlayAudio={onPlayAudio}
            onPlayVideo={onPlayVideo}
          />
        </MediaButtonContainer>
      )}
      {!!duration && <OverlayLabel text={duration} containerStyle={styles.duration} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // The refreshed frame is narrower than the card widths; without the limit it would crop one side only.
  box: { maxWidth: '100%' },
  duration: { position: 'absolute', right: 20, bottom: 20, pointerEvents: 'none' },
});
