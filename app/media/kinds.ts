// Constants for item property types, and for media types and states. Imports nothing.

/** What a property of an item is. */
export const ItemType = {
  ADDRESS: 'address',
  ADD_TO_CONTACTS: 'add_to_contacts',
  AUDIO: 'audio',
  BLANKIFY: 'blankify',
  DEFAULT: 'default',
  KEY_METRICS: 'key_metrics',
  SHARE: 'share',
  TEXT: 'text',
  TEXT_HTML: 'text_html',
  TIMEFRAME: 'timeframe',
  USER_NOTE: 'user_note',
  VIDEO: 'video',
  WEBSITE: 'website',
  CAROUSEL: 'carousel',
  APP_LINK: 'app_link',
  SMS: 'sms',
  CALL_TO_ACTION: 'call_to_action',
  GIVE: 'give',
} as const;
export type ItemType = (typeof ItemType)[keyof typeof ItemType];

export const MediaType = { AUDIO: 'audio', VIDEO: 'video', NONE: '' } as const;
export type MediaType = (typeof MediaType)[keyof typeof MediaType];

export const VideoType = {
  YOUTUBE: 'youtube',
  VIMEO: 'vimeo',
  /** A video of the live-streaming service. */
  TOVIK: 'tovik',
  /** A plain file or stream. */
  VIDEO: 'video',
  NOT_VIDEO: 'not_video',
} as const;
export type VideoType = (typeof VideoType)[keyof typeof VideoType];

/** How far a recording is, for sound and video alike. */
export const MediaStatus = {
  INITIAL: 'INITIAL',
  LOADING: 'LOADING',
  READY: 'READY',
  PLAYING: 'PLAYING',
  PAUSED: 'PAUSED',
  ERROR: 'ERROR',
} as const;
export type MediaStatus = (typeof MediaStatus)[keyof typeof MediaStatus];

/** A video that a player can show. */
export interface VideoProperties {
  isEmbed: boolean;
  /** What the player loads; empty when the address is of no use. */
  videoUrl: string;
  videoType: VideoType;
  thumbnailUrl: string | null;
  videoId: string | null;
  status: MediaStatus;
}
