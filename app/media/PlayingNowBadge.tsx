// The badge on the artwork of the video that is playing. Empty until there is a video player.
interface Props {
  design: 'cover' | 'carousel';
  onPlayVideo?(): void;
}

export const PlayingNowBadge = (_props: Props) => null;
