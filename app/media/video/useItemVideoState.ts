// What an item's screen shows of its video's playback: how far it was watched, and whether it plays now.
import { featureFlags } from '@/app/core/config/flags';
import { useAppSelector } from '@/app/core/store/hooks';
import { ItemType } from '@/app/media/kinds';
import { getVideoPropertiesWithoutThumbnail } from '@/app/media/mediaLinks';
import { getUrlFor, type PropertyData } from '@/app/media/properties';
import { getVideoState } from './smartPlayback';
import { getIsMiniPlayer, getVideo } from './videos';

export interface ItemVideoState {
  isMiniPlayer: boolean;
  /** This item's video plays in the mini player. */
  isVideoPlaying: boolean;
  /** Both in seconds. */
  videoDuration?: number;
  videoPastProgress?: number;
  isVideoWatched: boolean;
}

export function useItemVideoState(item: { uuid?: string; properties?: PropertyData[] }): ItemVideoState {
  const { videoId, videoUrl } = getVideoPropertiesWithoutThumbnail(getUrlFor(ItemType.VIDEO, item) ?? '');
  const playback = useAppSelector(getVideoState(videoId || videoUrl));
  const isMiniPlayer = useAppSelector(getIsMiniPlayer);
  const isInPlayer = useAppSelector(state => getVideo(state).itemUuid === item.uuid);
  return {
    isMiniPlayer: featureFlags.VIDEO_PLAYER() && isMiniPlayer,
    isVideoPlaying: isInPlayer && isMiniPlayer,
    videoDuration: playback?.duration,
    videoPastProgress: playback?.progress,
    isVideoWatched: playback?.isWatched ?? false,
  };
}
