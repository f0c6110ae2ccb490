import { getDevSettings } from '@/app/core/config/devSettings';
import { featureFlags } from '@/app/core/config/flags';
import type { Feature } from '@/app/core/store/feature';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { runtime } from '@/platform/runtime';
import { breadcrumbSaga } from './breadcrumbSaga';
import { errorSaga } from './errorSaga';

/** Registers the sagas that record breadcrumbs and report the errors that features describe. */
export const errorsFeature = (): Feature => ({
  sagas: [...(getDevSettings().isSagaBreadcrumbDisabled ? [] : [breadcrumbSaga]), errorSaga],
  // Otherwise the error screen sees to them.
  onStart() {
    if (!featureFlags.ERROR_BOUNDARY()) runtime.onUncaughtError(error => sendManualRaygun(error));
  },
});
