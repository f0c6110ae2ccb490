// Native share sheet. React Native's reports the outcome on iOS, but can't share a file on Android.
import { shareAsync } from 'expo-sharing';
import { Platform, Share, type ShareContent } from 'react-native';
import { ShareDismissed } from './ShareDismissed';
import type { ShareResult, ShareSheet } from './types';

async function present(content: ShareContent): Promise<ShareResult> {
  const { action, activityType } = await Share.share(content);
  if (action === Share.dismissedAction) throw new ShareDismissed();
  return { app: activityType ?? undefined };
}

export const share: ShareSheet = {
  shareText: message => present({ message }),
  async shareFile({ url, name, mimeType }) {
    if (Platform.OS === 'ios') return present({ url, title: name });
    await shareAsync(url, { mimeType, dialogTitle: name });
    return {};
  },
};
