// The feature flags compiled into the app: one table for each environment that it is built for.

const names = [
  'ANDROID_12_UPGRADE',
  'ANDROID_13_UPGRADE',
  'APP_UI_REFRESH',
  'APP_UI_REFRESH_PHOTO_LIST',
  'AUDIO_LIST_PLAY',
  'BLURRY_COVER_PHOTO_FIX',
  'BUNDLE_DOWNLOAD_RESPONSE_CODE',
  'CENTER_NAV_HEADERS',
  'CLOSE_PROFILE',
  'DARK_MODE',
  'DARK_MODE_PLS',
  'DEEP_LINK_ANALYTICS',
  'DEEP_LINK_DUPLICATE_FEEDS',
  'DEEP_LINK_TO_FEED',
  'EDA_PHASE_1',
  'ERROR_BOUNDARY',
  'EVENTS_RELATED_ITEMS',
  'FIX_SEARCH_DATE_FOR_ALL_DAY_EVENTS',
  'FIX_VIEW_ITEM_DURATION_ANALYTICS',
  'GQL_OVER_FETCHING',
  'GRAPHQL_RETRY_LINK',
  'HMT_DRAGGABLES_PHASE_2',
  'IDENTITY_SERVICE_COMPLETE_CHANGE_NUMBER_USER_CONTEXT',
  'IOS_15_SUPPORT',
  'LIMIT_REFRESH_TOKEN_REQUESTS',
  'LOAD_NOTIFICATIONS_CONSISTENTLY',
  'NAVIGATE_TO_GIVING_LINK_FROM_WEBVIEW',
  'NEW_PROFILE_AVATAR',
  'REINSTALL_BUNDLE_SAGA',
  'SEARCH_TENANT_BY_KEYWORD_AND_PARENT_ORG',
  'SEC_SCREENS_3_PLS',
  'SELECTED_CAMPUS_CHECK',
  'SVG_ICON_FONT',
  'TOP_LEVEL_CONTAINER_NAV_FIX',
  'TOVIK_DRAGGABLE',
  'TOVIK_DRAGGABLE_ANALYTICS',
  'TOVIK_LIVE_STREAM',
  'UNESCAPE_HTML_ENTITIES_IN_CARD_PROPERTIES',
  'UPDATE_TERMS_AND_POLICY',
  'USE_MODIFICATION_DATE_OF_PDF_LINK',
  'USER_AGENT_SERIALISATION',
  'VIDEO_LIST_PLAY',
  'VIDEO_PLAYER',
  'VIDEO_SMART_PLAYBACK',
  'VIMEO_FEED_MIGRATION_2',
  'YOUTUBE_DISCLOSURE_LINK',
  'YOUTUBE_MITIGATIONS',
  'YOUTUBE_VIMEO_INLINE_PLAYER',
  'YOUTUBE_VIMEO_INLINE_PLAYER_PLS',
] as const;

export type FlagName = (typeof names)[number];

export interface FeatureFlag {
  name: FlagName;
  /** ISO 8601, in UTC. */
  createdOn: string;
  createdBy: string;
  updatedOn: string | null;
  updatedBy: string | null;
  enabled: boolean;
}

export interface FlagTable {
  Features: FeatureFlag[];
}

const tableWithout = (...disabled: FlagName[]): FlagTable => ({
  Features: names.map(name => ({
    name,
    createdOn: '2026-12-26T00:00:00.000Z',
    createdBy: "The app's team",
    updatedOn: null,
    updatedBy: null,
    enabled: !disabled.includes(name),
  })),
});

export const development = tableWithout('APP_UI_REFRESH_PHOTO_LIST');

export const cat = tableWithout('APP_UI_REFRESH_PHOTO_LIST', 'AUDIO_LIST_PLAY');

export const production = tableWithout(
  'APP_UI_REFRESH',
  'APP_UI_REFRESH_PHOTO_LIST',
  'AUDIO_LIST_PLAY',
  'REINSTALL_BUNDLE_SAGA',
  'UPDATE_TERMS_AND_POLICY',
);

export const sandbox = production;
