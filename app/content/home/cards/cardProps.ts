// The props of a home card: the values that it displays, and its callbacks.
import type { CardTimeframe } from '@/app/content/home/cardsSlice';
import type { BookmarkInputs } from '@/app/giving/bookmarks/bookmarkInputs';
import type { MediaStatus, VideoType } from '@/app/media/kinds';
import type { KeyMetrics } from '@/app/media/properties';

export const CardType = {
  DEFAULT: 'default',
  EVENT: 'timeframe',
  INTRO: 'intro',
  SPECIAL: 'special',
  IMPACT: 'impact',
  VIDEO: 'video',
  AUDIO: 'audio',
} as const;
export type CardType = (typeof CardType)[keyof typeof CardType];

/** Selected from the store. */
export interface CardValues {
  /** A `CardType`; any other text is rendered as a default card. */
  cardType: string;
  title: string;
  subtitle: string;
  description: string;
  featured: boolean;
  featuredLabel: string | null;
  fullWidth: boolean;
  width: number;
  height: number;
  previewUri: string;
  previewBgColor: string;
  headerBgColor: string;
  actionButtonBgColor: string;
  actionButtonText: string;
  eventLabel: string;
  date: string;
  location: string;
  timeframe: CardTimeframe | null;
  cardAge: string;
  footerLabel: string;
  showFooter: boolean;
  /** The uuids of the properties to share. Any list, even an empty one, makes the card sharable. */
  sharable: string[] | null;
  audioStatus: MediaStatus | null;
  videoStatus: MediaStatus | null;
  videoUrl: string;
  videoType?: VideoType | null;
  videoId?: string | null;
  keyMetrics: KeyMetrics | null;
  showKeyMetrics: boolean;
  showTitle: boolean;
  showBookmark: boolean;
  bookmarkInputs: BookmarkInputs | null;
  applicationUuid: string;
}

export interface CardProps extends CardValues {
  uuid: string;
  isFirst: boolean;
  onPressCard(): void;
  onPressFooter(): void;
  onPressShare(): void;
  onPlayAudio(): void;
  onPlayVideo(): void;
  onBookmarkSignIn(inputs: BookmarkInputs): void;
}
