// Web implementation of analytics: sends events to the demo server's recorder.
import { createAnalytics } from './createAnalytics';

export const analytics = createAnalytics('/recorder/events');
