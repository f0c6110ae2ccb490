// Native implementation of analytics: logs to the console until a service is configured.
import type { Analytics } from './types';

export const analytics: Analytics = {
  init: config => console.log('Analytics starts', config),
  saveEvent: event => console.log('Analytics event', event),
};
