import type { Feature } from '@/app/core/store/feature';
import type { DeepLink } from '@/app/navigation/deepLink';
import { backHeader } from '@/app/navigation/screenOptions';
import { DeepLinkErrorBanner } from './DeepLinkErrorBanner';
import { deepLinkSaga } from './deepLinkSaga';
import { websiteSaga } from './externalLink';
import { SplashScreen } from './SplashScreen';

declare module '@/app/navigation/routes' {
  interface Routes {
    SplashScreen: DeepLink;
  }
}

export const linksFeature = {
  screens: { SplashScreen: { screen: SplashScreen, options: backHeader(''), hasTabBar: true } },
  layers: { overApp: DeepLinkErrorBanner },
  sagas: [deepLinkSaga, websiteSaga],
} satisfies Feature;
