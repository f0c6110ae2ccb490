// Constants for route names, row templates and content types. Imports nothing.

/** The most tabs at the bottom, Home and More included. */
export const MAXIMUM_TABS = 5;

/** Route name, key and container uuid of the tab with those that found no room. */
export const MORE_TAB_ROUTE = 'more_tab';

/** Route name, key and container uuid of the tab with the home screen's cards. */
export const DYNAMIC_TAB_ROUTE = 'dynamic_tab';

export const DeepLinkFetchStatus = { FETCHING: 'fetching', FETCHED: 'fetched', ERROR: 'error' } as const;
export type DeepLinkFetchStatus = (typeof DeepLinkFetchStatus)[keyof typeof DeepLinkFetchStatus];

/** What analytics tell of a link that was followed. */
export const DeepLinkTarget = { ITEM: 'Item', CONTAINER: 'Container' } as const;
export const DeepLinkSource = { DRAWER: 'Drawer', PUSH: 'Push', MESSAGE_SCREEN: 'Message Screen' } as const;
/** Where the app was. */
export const DeepLinkState = {
  BACKGROUND: 'Background',
  FOREGROUND: 'Foreground',
  CLOSED: 'Closed',
} as const;
export const DeepLinkCampaignSource = { INTERNAL: 'Internal', MAS: 'MAS' } as const;

/** How a row looks, as the `template` of content says it. */
export const Templates = {
  TEXT_LEGACY: 'list-44dp',
  ICON_LEGACY: 'list-44dp-icon',
  SELECTION: 'list-44dp-selection',
  LOCATION_LEGACY: 'list-44dp-tidbit',
  ICON_LOCATION_LEGACY: 'list-44dp-icon-tidbit',
  TEXT: 'list-72dp',
  ICON: 'list-72dp-icon',
  LOCATION: 'list-72dp-tidbit',
  MESSAGE: 'list-72dp-message',
  ICON_LOCATION: 'list-72dp-icon-tidbit',
  THUMB_SQUARE: 'list-72dp-thumb',
  THUMB_WIDE: 'list-90dp-thumb',
  EVENT: 'list-90dp-section',
  PHOTO_LABEL: 'list-132dp-photo',
  PHOTO: 'list-132dp-photo-no-label',
} as const;
export type Template = (typeof Templates)[keyof typeof Templates];

/** The kinds of container that the church-management module shows. */
export const HMTContainers = [
  'hmt_check_in',
  'hmt_groups',
  'hmt_events',
  'hmt_serving',
  'hmt_public_needs',
] as const;

/** Those of them that need the flag HMT_DRAGGABLES_PHASE_2. */
export const HMTPhase2Containers = ['hmt_public_needs', 'hmt_serving'] as const;

/** The kinds of content that the app has a screen for. Content may name others. */
export const containerTypes = [
  ...HMTContainers,
  'item',
  'default',
  'events',
  'select_campus',
  'push_category',
  'favorites',
  'filter',
  'give',
  'web_view',
  'messages',
  'settings',
  'diagnostics',
  'more',
  'places',
  'map',
  'message',
  'video_playback',
  'poll',
  'dynamic',
  'pdf',
  'sync_loading',
] as const;
export type ContainerType = (typeof containerTypes)[number];

export const ProfileTab = {
  NOTIFICATIONS: 'NOTIFICATIONS',
  MY_LIST: 'MY_LIST',
  MY_GIVING: 'MY_GIVING',
} as const;
export type ProfileTab = (typeof ProfileTab)[keyof typeof ProfileTab];
