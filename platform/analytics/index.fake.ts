import type { Analytics, AnalyticsConfig, AnalyticsEvent } from './types';

export const fakeAnalytics = {
  configs: [] as AnalyticsConfig[],
  events: [] as (AnalyticsEvent & { config?: AnalyticsConfig })[],
  reset() {
    fakeAnalytics.configs = [];
    fakeAnalytics.events = [];
  },
};

export const analytics: Analytics = {
  init: config => void fakeAnalytics.configs.push(config),
  saveEvent: (event, config) => void fakeAnalytics.events.push(config ? { ...event, config } : event),
};
