import { useNavigationCallback } from '@/hmt/kit/navigation/hooks';
import { PublicNeedRoute } from './routes';

/** Returns to the list of public needs. As a header's `onBack` it takes the place of going back one screen. */
export const usePublicNeedsHome = (): (() => false) =>
  useNavigationCallback(navigation => {
    navigation.navigate(PublicNeedRoute.PublicNeeds);
    return false;
  });
