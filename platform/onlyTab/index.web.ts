// In a browser: the page around the app has waited already; alone, the app waits itself.
import { hasPage } from '@/platform/simulated/phone';
import { takeTab } from './takeTab';
import type { OnlyTab } from './types';

export const onlyTab: OnlyTab = {
  wait: onWaiting => (hasPage ? Promise.resolve() : takeTab(onWaiting)),
};
