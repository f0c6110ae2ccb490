// The picture that covers the video until it has loaded, with a spinner or an error.
import { StyleSheet, View } from 'react-native';
import { LoadingView } from '@/app/design/basics/LoadingView';
import { Colors } from '@/app/design/tokens/colors';
import { PlaybackError } from '@/app/media/video/PlaybackError';
import { CachedPicture } from '@/platform/ui/picture';
import type { StreamStatus } from './playerProps';
import { MinimizeButton } from './VideoButton';

interface Props {
  width: number;
  height: number;
  /** Without an address the box is plain black. */
  thumbnail?: { uri?: string | null } | null;
  onMinimize(): void;
  isMiniPlayer?: boolean;
  status?: StreamStatus;
  onRetry?(): void;
}

export function VideoThumbnailOverlay({
  width,
  height,
  thumbnail,
  onMinimize,
  isMiniPlayer,
  ...props
}: Props) {
  const uri = thumbnail?.uri;
  const { status = 'loading', onRetry } = props;
  const hasFailed = status === 'failed' || status === 'unknown';
  return (
    <View style={[styles.box, { width, height }]} testID="video-thumbnail">
      {!!uri && <CachedPicture source={{ uri }} resizeMode="contain" style={{ width, height }} />}
      {!isMiniPlayer && (
        <>
          {hasFailed ? (
            <PlaybackError onRetry={status === 'failed' ? onRetry : undefined} style={styles.error} />
          ) : (
            <LoadingView color={Colors.WHITE} style={styles.spinner} />
          )}
          <MinimizeButton onPress={onMinimize} style={styles.minimize} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', backgroundColor: Colors.BLACK },
  error: { ...StyleSheet.absoluteFill, backgroundColor: Colors.BLACK_ALPHA_80 },
  // Darkened, so that the white spinner and button show on a light picture.
  spinner: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: Colors.BLACK_ALPHA_30 },
  minimize: { position: 'absolute', top: 4, left: 4 },
});
