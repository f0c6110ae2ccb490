import { createAnalytics } from './createAnalytics';

export const analytics = createAnalytics(process.env.EXPO_PUBLIC_ANALYTICS_URL);
