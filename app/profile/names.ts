// The profile's constants: tabs, field labels and limits, shared texts, and the sources of a sign-in.
import { featureFlags } from '@/app/core/config/flags';
import { ProfileTab } from '@/app/navigation/names';

/**
 * `key` identifies a tab: the profile slice compares two lists of tabs by their keys alone, not by
 * title or icon.
 */
export interface ProfileTabRoute {
  key: ProfileTab;
  title: string;
  icon: string;
  showNotificationBadge?: boolean;
}

/**
 * `satisfies` demands a label for each `ProfileTab`, so a new tab without one doesn't compile,
 * while `as const` keeps the exact texts as types.
 */
export const ProfileTabLabel = {
  NOTIFICATIONS: 'NOTIFICATIONS',
  MY_LIST: 'MY LIST',
  MY_GIVING: 'MY GIVING',
} as const satisfies Record<ProfileTab, string>;

/**
 * The order counts. `Object.values` yields notifications, list, giving: this is the slice's
 * initial order of tabs, and `getEntitledProfileTabs` matches its three conditions to these
 * entries by position. Moving an entry here requires moving its condition there.
 */
export const ProfileTabRoutes = {
  PushNotification: {
    key: ProfileTab.NOTIFICATIONS,
    title: ProfileTabLabel.NOTIFICATIONS,
    icon: 'NotificationBell',
    showNotificationBadge: true,
  },
  MyList: { key: ProfileTab.MY_LIST, title: ProfileTabLabel.MY_LIST, icon: 'BookmarkAdded' },
  MyGiving: { key: ProfileTab.MY_GIVING, title: ProfileTabLabel.MY_GIVING, icon: 'FileHeart' },
} satisfies Record<string, ProfileTabRoute>;

/**
 * Computed once, when the module is loaded. A flag that changes later doesn't alter the height in
 * the running app.
 */
export const ProfileTabbarHeight = featureFlags.APP_UI_REFRESH() ? 90 : 55;

/**
 * The order of the entries sets the order of the picture tabs, so index 0 is the avatar.
 */
export const ProfilePicturesTab = { AVATAR: 'AVATAR', WALLPAPER: 'WALLPAPER' } as const;
export type ProfilePicturesTab = (typeof ProfilePicturesTab)[keyof typeof ProfilePicturesTab];

/**
 * Has the same keys as `ProfilePicturesTab`, since the slice looks up each tab's title by its key.
 */
export const ProfilePicturesTabLabel = { AVATAR: 'PROFILE PICTURE', WALLPAPER: 'COVER PHOTO' } as const;

export const ProfilePicturesTabbarHeight = 55;
export const ProfilePicturesTabHeight = 155;

export const ProfilePictureErrorMessages = {
  AVATAR_FAILED: 'Uploading Profile Picture failed. Please try again.',
  WALLPAPER_FAILED: 'Uploading Cover Photo failed. Please try again.',
  PERMISSION_DENIED: 'Please allow "Camera" & "Photos" permission from the settings.',
} as const;

export const ProfileDetailsLabels = {
  FIRST_NAME: 'FIRST NAME',
  LAST_NAME: 'LAST NAME',
  EMAIL: 'EMAIL ADDRESS',
  MOBILE_NUMBER: 'MOBILE NO',
} as const;

/** For the first name, the last name and the email address. */
export const profileBasicInfoFieldCharLimit = 100;

export const mailingAddressLabels = {
  LINE_1: 'STREET ADDRESS',
  LINE_2: 'ADDRESS LINE 2',
  CITY: 'CITY / TOWN',
  STATE: 'STATE',
  POSTCODE: 'ZIP / POSTAL CODE',
  COUNTRY: 'COUNTRY',
} as const;

export const profileAddressFieldCharLimit = 4000;

/** Local midnight on 2 January 1900. */
export const MinimumBirthDate = new Date(1900, 0, 2);

export const offlineMessage = 'Connect to the internet to sign in';
export const offlineEditingMessage = 'Connect to the internet to edit your profile';

/** Where the user decided to sign in; sent as the analytics attribute `Source`. */
export const ProfileCreationSource = {
  PROFILE_PROMPT_SHOWN_AT_PROFILE_SCREEN: 'profile_screen',
  LOGIN_SUCCESS_SOURCE_FROM_PROFILE_PROMPT: 'profile_prompt',
  BOOKMARK_PROFILE_CUE: 'bookmark_profile_cue',
  AUDIO_DOWNLOAD_PROFILE_CUE: 'audio_download_profile_cue',
  PROFILE_ONBOARDING: 'profile_onboarding',
  PROFILE_MYLIST_CTA: 'profile_mylist_cta',
  PROFILE_MY_GIVING_LOGIN_SUCCESS: 'MyGiving',
} as const;
/**
 * The union of the values, not of the keys: 'MyGiving' belongs to it,
 * 'PROFILE_MY_GIVING_LOGIN_SUCCESS' does not.
 */
export type ProfileCreationSource = (typeof ProfileCreationSource)[keyof typeof ProfileCreationSource];
