// The overlay on a video's artwork that shows how much was watched. Empty until there is a video player.
interface Props {
  /** Both in seconds. */
  videoPastProgress: number;
  videoDuration: number;
  showOnlyDuration: boolean;
  isVideoWatched: boolean;
  design?: 'cover' | 'carousel';
}

export const MediaTimeStamp = (_props: Props) => null;
