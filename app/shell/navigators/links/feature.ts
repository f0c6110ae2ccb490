import type { Feature } from '@/app/core/store/feature';
import { DeepLinkErrorBanner } from './DeepLinkErrorBanner';
import { deepLinkSaga } from './deepLinkSaga';
import { websiteSaga } from './externalLink';
import { SplashScreen } from './SplashScreen';

export const linksFeature: Feature = {
  screens: { SplashScreen },
  layers: { overApp: DeepLinkErrorBanner },
  sagas: [deepLinkSaga, websiteSaga],
};
