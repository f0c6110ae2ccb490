// Loading screen shown while a deep link's target is resolved.

import { CommonActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { lazyValue } from '@/app/core/lazy/lazyValue';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { allowDeepLinkingNavigation } from '@/app/navigation/allowDeepLinkingNavigation';
import type { DeepLink } from '@/app/navigation/deepLink';
import { navigateToDeepLink } from '@/app/navigation/navigation';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { getIsSwitchingTenant } from '@/app/tenant/tenant';
import { useTimeout } from '@/lib/hooks/useTimeout';

const skeletons = lazyValue(() => import('./LoadingSkeletons'));

const longestTime = 5000;

interface Props {
  navigation: Pick<ScreenNavigation, 'dispatch' | 'getState'>;
  route: { key: string; params?: Partial<DeepLink> };
}

export function SplashScreen({ navigation, route: { key, params = {} } }: Props) {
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
  const leave = () => {
    // A busy phone may not have rendered yet that the link's target has taken this screen's place.
    const isOpen = navigation.getState().routes.some(route => route.key === key);
    if (isOpen) navigation.dispatch(allowDeepLinkingNavigation(CommonActions.goBack()));
  };
  useTimeout(leave, longestTime, true);
  const Skeleton = skeletons.useValue()?.[itemId ? 'ItemLoadingSkeleton' : 'ContainerLoadingSkeleton'];
  return (
    <View accessible role="progressbar" aria-label="Opening the link" style={flexStyles.flex1}>
      {Skeleton && <Skeleton />}
    </View>
  );
}
