// Constants for the profile's tabs and for the sources of a sign-in.
import { ProfileTab } from '@/app/navigation/names';

export interface ProfileTabRoute {
  key: ProfileTab;
  title: string;
  icon: string;
  showNotificationBadge?: boolean;
}

export const ProfileTabRoutes = {
  PushNotification: {
    key: ProfileTab.NOTIFICATIONS,
    title: 'NOTIFICATIONS',
    icon: 'NotificationBell',
    showNotificationBadge: true,
  },
  MyList: { key: ProfileTab.MY_LIST, title: 'MY LIST', icon: 'BookmarkAdded' },
  MyGiving: { key: ProfileTab.MY_GIVING, title: 'MY GIVING', icon: 'FileHeart' },
} satisfies Record<string, ProfileTabRoute>;

/** Where the user decided to sign in, as the analytics events say it. */
export const ProfileCreationSource = {
  PROFILE_PROMPT_SHOWN_AT_PROFILE_SCREEN: 'profile_screen',
  LOGIN_SUCCESS_SOURCE_FROM_PROFILE_PROMPT: 'profile_prompt',
  BOOKMARK_PROFILE_CUE: 'bookmark_profile_cue',
  AUDIO_DOWNLOAD_PROFILE_CUE: 'audio_download_profile_cue',
  PROFILE_ONBOARDING: 'profile_onboarding',
  PROFILE_MYLIST_CTA: 'profile_mylist_cta',
  PROFILE_MY_GIVING_LOGIN_SUCCESS: 'MyGiving',
} as const;
export type ProfileCreationSource = (typeof ProfileCreationSource)[keyof typeof ProfileCreationSource];
