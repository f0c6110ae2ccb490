// Loading screen shown while a deep link's target is resolved.
import { CommonActions } from '@react-navigation/native';
import { Suspense, useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import type { ScreenNavigation } from '@/app/navigation/containerProps';
import type { DeepLink } from '@/app/navigation/deepLink';
import { navigateToDeepLink } from '@/app/navigation/navigation';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { getIsSwitchingTenant } from '@/app/tenant/tenant';
import { useTimeout } from '@/lib/hooks/useTimeout';
import { allowDeepLinkingNavigation } from './allowDeepLinkingNavigation';

const ItemLoadingSkeleton = lazyScreen(async () => ({
  default: (await import('./LoadingSkeletons')).ItemLoadingSkeleton,
}));
const ContainerLoadingSkeleton = lazyScreen(async () => ({
  default: (await import('./LoadingSkeletons')).ContainerLoadingSkeleton,
}));

const longestTime = 5000;

interface Props {
  navigation: Pick<ScreenNavigation, 'dispatch'>;
  route: { params?: Partial<DeepLink> };
}

export function SplashScreen({ navigation, route: { params = {} } }: Props) {
  const dispatch = useAppDispatch();
  const campus = useAppSelector(getSelectedCampusUuid);
  const { containerId, itemId } = params;
  const lookUp = useEffectEvent(() => {
    if (containerId) dispatch(navigateToDeepLink(campus, containerId, itemId ?? ''));
  });
  // The link may have closed the finder: then the church and its campus are still on their way back.
  const isAddingChurch = useAppSelector(getIsSwitchingTenant);
  useEffect(() => {
    if (!isAddingChurch) lookUp();
  }, [isAddingChurch]);
  const leave = () => navigation.dispatch(allowDeepLinkingNavigation(CommonActions.goBack()));
  useTimeout(leave, longestTime, true);
  return (
    <View accessible role="progressbar" aria-label="Opening the link" style={flexStyles.flex1}>
      <Suspense fallback={null}>{itemId ? <ItemLoadingSkeleton /> : <ContainerLoadingSkeleton />}</Suspense>
    </View>
  );
}
