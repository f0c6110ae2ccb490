// The header of a recording: a wide picture with play buttons and the watched time, above the title.
import { StyleSheet, View } from 'react-native';
import { MediaButtonContainer } from '@/app/content/home/cards/MediaButtonContainer';
import { featureFlags } from '@/app/core/config/flags';
import { MediaButton } from '@/app/design/buttons/MediaButton';
import type { AudioPlayerState } from '@/app/media/audio/audioPlayer';
import { ItemType, MediaStatus } from '@/app/media/kinds';
import { MediaTimeStamp } from '@/app/media/MediaTimeStamp';
import { PlayingNowBadge } from '@/app/media/PlayingNowBadge';
import { getUrlFor, type PropertyData } from '@/app/media/properties';
import { isYouTubeUrl } from '@/app/media/videoHosts';
import { getHeaderImageProps, type PictureHeaderProps } from './headerProps';
import { ImageItemHeader } from './ImageItemHeader';
import { ItemHeaderTitle } from './ItemHeaderTitle';

export interface PlaybackProps {
  playAudio(itemUuid: string, audioUrl: string): void;
  playVideo(itemUuid: string): void;
  /** In seconds, like `videoPastProgress`. */
  videoDuration?: number | null;
  videoPastProgress?: number | null;
  isVideoWatched?: boolean;
  /** Whether this item's video is playing in the mini player. */
  isVideoPlaying?: boolean;
}

interface Props extends PictureHeaderProps, PlaybackProps {
  item: { uuid?: string; properties?: PropertyData[] };
  audio?: boolean;
  audioPlayer: Pick<AudioPlayerState, 'playingStatuses'>;
}

export const VideoAudioItemHeader = (props: Props) => (
  <View>
    <ImageItemHeader {...getHeaderImageProps(props)} isAudio={props.audio}>
      <PlaybackOverlay {...props} />
    </ImageItemHeader>
    <ItemHeaderTitle {...props} />
  </View>
);

function PlaybackOverlay({
  item,
  audioPlayer,
  playAudio,
  playVideo,
  videoDuration,
  videoPastProgress,
  isVideoWatched = false,
  isVideoPlaying = false,
}: Props) {
  const { uuid } = item;
  if (!uuid) return null;

  const isSmartPlayback = featureFlags.VIDEO_SMART_PLAYBACK();
  if (isSmartPlayback && isVideoPlaying) {
    return (
      <View style={styles.playingNow}>
        <PlayingNowBadge design="cover" onPlayVideo={() => playVideo(uuid)} />
      </View>
    );
  }

  const audioUrl = getUrlFor(ItemType.AUDIO, item);
  const videoUrl = getUrlFor(ItemType.VIDEO, item);
  if (!audioUrl && !videoUrl) return null;
  return (
    <>
      {isSmartPlayback && !!videoUrl && !!videoDuration && (
        <MediaTimeStamp
          design="cover"
          videoDuration={videoDuration}
          videoPastProgress={videoPastProgress ?? 0}
          isVideoWatched={isVideoWatched}
          showOnlyDuration={false}
        />
      )}
      <MediaButtonContainer>
        <MediaButton
          audioStatus={audioPlayer.playingStatuses[uuid] ?? (audioUrl ? MediaStatus.INITIAL : undefined)}
          videoStatus={videoUrl ? MediaStatus.INITIAL : undefined}
          isYouTube={isYouTubeUrl(videoUrl)}
          isVideoWatched={isVideoWatched}
          onPlayAudio={audioUrl ? () => playAudio(uuid, audioUrl) : undefined}
          onPlayVideo={() => playVideo(uuid)}
        />
      </MediaButtonContainer>
    </>
  );
}

const styles = StyleSheet.create({
  playingNow: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
