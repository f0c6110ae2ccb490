import { getDevSettings } from '../devSettings';
import type { Feature } from '../feature';
import { breadcrumbSaga } from './breadcrumbSaga';
import { createErrorSaga } from './errorSaga';

/** Reports what the app does and what fails in it, as the features themselves describe their failures. */
export const telemetryFeature = (features: Feature[]): Feature => ({
  workflows: [
    ...(getDevSettings().isSagaBreadcrumbDisabled ? [] : [breadcrumbSaga]),
    createErrorSaga(Object.assign({}, ...features.map(feature => feature.errorModals))),
  ],
});
