// Types of the plain actions, one set per slice. Routines and "slice/VERB" actions define theirs beside their
// slice.
import { nameMirror } from './nameMirror';

export const globalActionTypes = nameMirror(
  'CLOSE_BOTTOM_TOAST',
  'CLOSE_DROPDOWN_ALERT',
  'GLOBAL_APP_INITIALIZED',
  'NETWORK_STATUS_CHANGE',
  'OPEN_BOTTOM_TOAST',
  'OPEN_DROPDOWN_ALERT',
  'SET_BUNDLE_RELOAD',
  'SET_IS_MULTI_TENANT',
  'SET_NO_EXTERNAL_LINKS',
  'SET_CAPTURING_SCREENSHOT',
  'APP_RESUMED',
  'APP_LAUNCHED',
);

export const audioPlayerActionTypes = nameMirror(
  'AUDIO_CONTENT_DATABASE_RELOADED',
  'AUDIO_PLAYER_PLAY',
  'AUDIO_PLAYER_RE_INIT',
  'AUDIO_PLAYER_SET_NOW_PLAYING',
  'AUDIO_PLAYER_SET_UI_PLAYER',
  'AUDIO_CONTROL_PLAY',
  'AUDIO_CONTROL_PAUSE',
  'AUDIO_CONTROL_STOP',
  'AUDIO_CONTROL_SKIP_FORWARD',
  'AUDIO_CONTROL_SKIP_BACKWARD',
  'AUDIO_CONTROL_CLOSE_NOTIFICATION',
  'AUDIO_CONTROL_UPDATE_PLAYBACK_POSITION',
  'AUDIO_CONTROL_SET_RATE',
  'AUDIO_CONTROL_WATCH_PLAYBACK_POSITION_START',
  'AUDIO_CONTROL_WATCH_PLAYBACK_POSITION_END',
);

export const audioDownloadsActionTypes = nameMirror(
  'AUDIO_DOWNLOADS_DOWNLOAD_START',
  'AUDIO_DOWNLOADS_DOWNLOAD_COMPLETED',
  'AUDIO_DOWNLOADS_DOWNLOAD_FAILED',
  'AUDIO_DOWNLOADS_DELETE',
  'AUDIO_DOWNLOADS_DELETE_ALL',
  'AUDIO_DOWNLOADS_DOWNLOAD_SET_FILE_NAME',
);

export const reinstallBundleActionTypes = nameMirror('REINSTALL_BUNDLE');

export const campusActionTypes = nameMirror(
  'SELECT_CAMPUS',
  'REMOVE_CAMPUS',
  'SET_CAMPUSES',
  'REMOVE_CAMPUSES',
  'SET_UNFINALIZED_CAMPUS',
);

export const deepLinkActionTypes = nameMirror(
  'NAVIGATE_TO_DEEP_LINK',
  'FETCHING_ROUTES',
  'CLEAR_ROUTES',
  'ROUTE_NOT_FOUND_ERROR',
  'CLEAR_ERROR',
);

export const geolocationActionTypes = nameMirror('REQUEST_CURRENT_POSITION', 'RECEIVE_POSITION');

export const itemsActionTypes = nameMirror('REQUEST_ITEM', 'RECEIVE_ITEM', 'CLEAR_ITEMS', 'ERROR_ITEM');

export const searchActionTypes = nameMirror(
  'SEARCH_TOGGLE',
  'SEARCH_SET_INPUT',
  'SELECT_FILTER',
  'CLEAR_FILTER',
  'INIT_FILTERS',
);

export const messagesActionTypes = nameMirror(
  'REQUEST_MESSAGES',
  'RECEIVE_MESSAGES',
  'ERROR_MESSAGES',
  'CLEAR_MESSAGE',
  'REQUEST_MESSAGE',
  'RECEIVE_MESSAGE',
  'ERROR_MESSAGE',
  'SET_OPEN_MESSAGE',
  'MARK_ALL_MESSAGES_AS_READ',
  'LOAD_MESSAGES_FROM_USER_DATA',
  'SOFT_DELETE_ALL',
  'OPEN_AND_VIEW_MESSAGE',
  'OPEN_MESSAGE_ACTION_MENU',
  'CLOSE_MESSAGE_ACTION_MENU',
  'SET_BADGE_COUNT',
);

export const pollsActionTypes = nameMirror(
  'RECEIVE_POLL',
  'SELECT_POLL_ANSWER',
  'SET_POLL_RESPONSE',
  'SUBMIT_POLL_START',
  'SUBMIT_POLL_SUCCESS',
  'SUBMIT_POLL_FAILURE',
);

export const pushCategoryActionTypes = nameMirror(
  'APPLY_PUSH_CATEGORY_CHANGE',
  'CLOSE_PUSH_CATEGORY_MODAL',
  'FETCH_PUSH_CATEGORIES',
  'OPEN_PUSH_CATEGORY_MODAL',
  'PUSH_CATEGORY_INCLUDE',
  'PUSH_CATEGORY_EXCLUDE',
  'PUSH_CATEGORY_INIT',
  'PUSH_CATEGORY_SAVE_SUCCESS',
  'PUSH_CATEGORY_SAVE_ERROR',
  'PUSH_CATEGORIES_ONBOARDED',
  'PUT_PUSH_CATEGORIES',
  'REMOVE_ONBOARDED_TENANT',
  'SAVE_PUSH_CATEGORIES',
  'SELECT_PUSH_CATEGORIES',
  'SET_PN_PERMISSIONS',
);

export const rootsActionTypes = nameMirror(
  'ROOTS_REQUEST',
  'ROOTS_INIT',
  'ROOTS_ERROR',
  'NETWORK_STATUS_CHANGE',
);

export const settingsActionTypes = nameMirror(
  'SETTINGS_INIT',
  'SET_SETTING_OVERRIDE',
  'REMOVE_SETTING_OVERRIDE',
  'RESET_SETTING_OVERRIDES',
);

export const versionActionTypes = nameMirror('SET_VERSION_INFO', 'SET_UPDATE_ALERT_OPEN');

export const googleCastActionTypes = nameMirror(
  'GOOGLE_CAST_SESSION_STARTED',
  'GOOGLE_CAST_SESSION_STARTING',
  'GOOGLE_CAST_SESSION_START_FAILED',
  'GOOGLE_CAST_SESSION_SUSPENDED',
  'GOOGLE_CAST_SESSION_RESUMING',
  'GOOGLE_CAST_SESSION_RESUMED',
  'GOOGLE_CAST_SESSION_ENDING',
  'GOOGLE_CAST_SESSION_ENDED',
  'GOOGLE_CAST_MEDIA_STATUS_UPDATED',
  'GOOGLE_CAST_MEDIA_PROGRESS_UPDATED',
);

export const Actions = {
  ...globalActionTypes,
  ...audioPlayerActionTypes,
  ...audioDownloadsActionTypes,
  ...reinstallBundleActionTypes,
  ...campusActionTypes,
  ...deepLinkActionTypes,
  ...geolocationActionTypes,
  ...itemsActionTypes,
  ...searchActionTypes,
  ...messagesActionTypes,
  ...pollsActionTypes,
  ...pushCategoryActionTypes,
  ...rootsActionTypes,
  ...settingsActionTypes,
  ...versionActionTypes,
  ...googleCastActionTypes,
};
