// Web implementation of the single-tab lock. Inside the simulator the page already holds it; standalone, the
// app waits for it.
import { hasPage } from '@/platform/simulated/phone';
import { takeTab } from './takeTab';
import type { OnlyTab } from './types';

export const onlyTab: OnlyTab = {
  wait: onWaiting => (hasPage ? Promise.resolve() : takeTab(onWaiting)),
};
