// Stands in the place of what a link leads to while that is looked up.
import { CommonActions } from '@react-navigation/native';
import { Suspense } from 'react';
import { useTimeout } from '../../design/cues/useTimeout';
import { useMount } from '../../design/lists/useMount';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import { lazyScreen } from '../../shell/lazyScreen';
import { getSelectedCampusUuid } from '../../tenant/campus';
import type { ScreenNavigation } from '../containerProps';
import type { DeepLink } from '../deepLink';
import { navigateToDeepLink } from '../navigation';
import { allowDeepLinkingNavigation } from './allowDeepLinkingNavigation';

/**
 * The skeletons are exported by name, so each is handed on as the `default` of its own lazy
 * screen.
 */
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

/**
 * Asks for the link's target once, on mount, and shows a skeleton until something else takes its
 * place or the time is over.
 */
export function SplashScreen({ navigation, route: { params = {} } }: Props) {
  const dispatch = useAppDispatch();
  const campus = useAppSelector(getSelectedCampusUuid);
  const { containerId, itemId } = params;
  useMount(() => {
    // Without a container id nothing is asked for, and the screen just waits to go back. A link to
    // a container alone passes '' as the item, since the action takes a string.
    if (containerId) dispatch(navigateToDeepLink(campus, containerId, itemId ?? ''));
  });
  const leave = () => navigation.dispatch(allowDeepLinkingNavigation(CommonActions.goBack()));
  useTimeout(leave, longestTime, true);
  // Params with an `itemId` get the item's skeleton, others the container's. Nothing shows while
  // the skeleton itself loads.
  return (
    <Suspense fallback={null}>{itemId ? <ItemLoadingSkeleton /> : <ContainerLoadingSkeleton />}</Suspense>
  );
}
