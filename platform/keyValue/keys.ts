/** The app's keys in the key-value store. They are persisted on devices, so never rename them. */
const names = [
  'IS_ICON_SET',
  'CAMPUS_SELECTED',
  'SELECTED_CAMPUSES',
  'DB_VERSION',
  'DB_VERSION_TENANT',
  'TEMP_DB',
  'TEMP_DB_TENANT',
  'PUSH_CATEGORIES_EXCLUDED',
  'DEVICE_UUID',
  'FILTERS',
  'PUSH_TOKEN',
  'KEEP_AWAKE',
  'USER_EMAIL',
  'USER_UUID',
  'APP_VERSION',
  'HISTORICAL_MESSAGES_FETCHED',
  'MESSAGES_PAGED_UNTIL',
  'MESSAGE_VALIDATION_DATE',
  'ACTIVE_TENANT',
  'HAS_DEACTIVATED_TENANT',
  'ACTIVATED_TENANTS',
  'APP_HAS_INITIALIZED',
  'HAS_REGISTERED_CAMPUS',
  'AUDIO_PLAYBACK_POSITIONS',
  'LOGO_BINS',
  'TOVIK_CLIENT_ID',
] as const;

type Name = (typeof names)[number];

export const Storage = Object.fromEntries(names.map(name => [name, name])) as { readonly [N in Name]: N };
