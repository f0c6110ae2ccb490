// What an item's screen shows of its video's playback. There is no video player yet, so nothing was ever watched.
import type { PropertyData } from '@/app/media/properties';

export interface ItemVideoState {
  isMiniPlayer: boolean;
  /** This item's video plays in the mini player. */
  isVideoPlaying: boolean;
  /** Both in seconds. */
  videoDuration?: number;
  videoPastProgress?: number;
  isVideoWatched: boolean;
}

const neverPlayed: ItemVideoState = { isMiniPlayer: false, isVideoPlaying: false, isVideoWatched: false };

export const useItemVideoState = (_item: { uuid?: string; properties?: PropertyData[] }) => neverPlayed;
