// Saga that resolves a deep link and opens its target with its ancestors on the stack, so that Back works.
import { call, delay, put, type SagaGenerator, select, takeLatest } from 'typed-redux-saga';
import { runThunk } from '@/app/core/routines/runThunk';
import type { Thunk } from '@/app/core/store/state';
import { reloadApp } from '@/app/lifecycle/updates/fetchChurch';
import { isLatestContentDB } from '@/app/lifecycle/updates/isLatestContentDB';
import { applyAwaitedDb } from '@/app/lifecycle/updates/newContent';
import { leaveSplashScreen, resumeDeepLink } from '@/app/navigation/deepLink';
import { findLinked } from '@/app/navigation/findLinked';
import {
  clearDeepLinkError,
  deepLinkRouteNotFoundError,
  fetchDeepLinkRoutes,
  getActiveTabDeepRoute,
  getActiveTabRoute,
  getDeepLinkContainerId,
  getDeepLinkItemId,
  getNavigationRoutes,
  navigateToDeepLink,
  resetDeepLink,
} from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { findTabOf, routesToPush } from '@/app/navigation/tabs';
import { getTreeKey } from '@/app/shell/navigators/root/tree';
import type { ContainerChild } from '@/app/storage/content/rows';
import { appRefreshed, getIsDbApplyPending, getIsDbDownloading } from '@/app/tenant/contentDb';
import { openPath } from './openPath';

const notFoundText = 'Sorry, that content is not currently available.';
const timeUntilMessage = 1000;
const messageTime = 8000;

export function* deepLinkSaga(): SagaGenerator<void> {
  yield* takeLatest(navigateToDeepLink, navigateToDeepLinkSaga);
  yield* takeLatest(appRefreshed, resumeDeepLinkSaga);
}

/**
 * New tabs may be about to be rendered, and a screen that is opened before would disappear with the old ones.
 */
const waitForScreens = (): Thunk<Promise<void>> => (_, getState) =>
  navigationService.whenTreeReady(() => getTreeKey(getState()));

function* navigateToDeepLinkSaga({ payload }: ReturnType<typeof navigateToDeepLink>): SagaGenerator<void> {
  const { containerId, itemId, selectedCampus: campus } = payload;
  yield* put(resetDeepLink());
  yield* put(fetchDeepLinkRoutes(containerId, itemId));
  let path: ContainerChild[] = [];
  try {
    path = yield* call(findLinked, { containerId, itemId, campus });
    if (path.length === 0 && (yield* call(isNewContentComing))) return;
  } catch (error) {
    console.warn("A link's target couldn't be looked up", error);
  }
  // The first read puts downloaded content in place, but its tabs wait until it is applied.
  const isTabMissing = path.length > 0 && !findTabOf(path[0], yield* select(getNavigationRoutes));
  if (isTabMissing && (yield* select(getIsDbApplyPending))) {
    yield* call(runThunk, applyAwaitedDb());
    return;
  }
  yield* call(runThunk, waitForScreens());
  // Meanwhile the user may have left the church.
  if (yield* select(getDeepLinkContainerId)) yield* call(navigateToContentSaga, path);
}

/** Then the link stays as it is, and goes on when the new content is shown. */
function* isNewContentComing(): SagaGenerator<boolean> {
  if (yield* call(isLatestContentDB)) return false;
  if (!(yield* select(getIsDbDownloading))) yield* call(runThunk, reloadApp());
  return true;
}

function* navigateToContentSaga(path: ContainerChild[]): SagaGenerator<void> {
  const tab = findTabOf(path[0], yield* select(getNavigationRoutes));
  if (tab) openPath(tab.routeName, routesToPush(path, tab) ?? []);
  else {
    leaveSplashScreen();
    yield* call(routeNotFoundSaga);
  }
  yield* put(resetDeepLink());
}

function* routeNotFoundSaga(): SagaGenerator<void> {
  yield* delay(timeUntilMessage);
  yield* put(deepLinkRouteNotFoundError(notFoundText));
  yield* delay(messageTime);
  yield* put(clearDeepLinkError());
}

function* resumeDeepLinkSaga(): SagaGenerator<void> {
  const containerId = yield* select(getDeepLinkContainerId);
  if (!containerId) return;
  const itemId = yield* select(getDeepLinkItemId);
  const target = itemId || containerId;
  const shown = (yield* select(getActiveTabDeepRoute)) || (yield* select(getActiveTabRoute));
  if (shown === target) return;
  yield* call(runThunk, waitForScreens());
  resumeDeepLink({ containerId, itemId: itemId || undefined });
}
