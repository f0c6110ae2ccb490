import { getBadgeCountAsync, setBadgeCountAsync } from 'expo-notifications';
import { forgivingBadge } from './forgivingBadge';

export const Badge = forgivingBadge({
  getBadgeCount: getBadgeCountAsync,
  clearBadge: () => setBadgeCountAsync(0),
});
