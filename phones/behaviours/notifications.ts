// What becomes of a push.
import type { Behaviour } from './checkBehaviours';

export const notifications: Behaviour[] = [
  {
    rule: 'An iPhone gives the app only what a push has under `body`; Android gives it all of the data.',
    files: {
      'expo-notifications/ios/ExpoNotifications/Notifications/NotificationRecords.swift': '90065e304a41cb05',
    },
  },
  {
    rule: 'On Android, a badge of 0 also empties the tray.',
    files: {
      'expo-notifications/android/src/main/java/expo/modules/notifications/badge/BadgeHelper.kt':
        '876e6b023095228b',
    },
  },
];
