import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import type { RootState, Thunk } from '@/app/core/store/state';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { getOpenMessageUuid } from '@/app/messages/inbox/messages';
import {
  getActiveTabDeepRouteMessageId,
  getIsDeepLinkInProgress,
  getIsOnSplashScreen,
  getIsOnTabs,
} from '@/app/navigation/navigation';
import {
  getDbDownloadError,
  getIsDbApplyPending,
  getIsDbDownloading,
  isPullingToRefresh,
} from '@/app/tenant/contentDb';
import { getTenantCurrentDbInfo } from '@/app/tenant/tenant';
import { DownloadBar } from './DownloadBar';
import { applyNewDb } from './newContent';

const isHidden = (state: RootState) =>
  Boolean(getOpenMessageUuid(state)) ||
  Boolean(getActiveTabDeepRouteMessageId(state)) ||
  isPullingToRefresh(state) ||
  !getIsOnTabs(state);

/** The button stays for a moment after the content has been applied. */
const applyIfPending = (): Thunk<void> => (dispatch, getState) => {
  if (getIsDbApplyPending(getState())) void dispatch(applyNewDb());
};

/** Connects the download bar to the store. It is overlaid on all screens, above the tab bar. */
export function DownloadBarContainer() {
  const dispatch = useAppDispatch();
  return (
    <DownloadBar
      isHidden={useAppSelector(isHidden)}
      isPullingToRefresh={useAppSelector(isPullingToRefresh)}
      isDbDownloading={useAppSelector(getIsDbDownloading)}
      isDbApplyPending={useAppSelector(getIsDbApplyPending)}
      dbDownloadError={useAppSelector(getDbDownloadError)}
      primaryColor={useAppSelector(getAppPrimaryColor)}
      tenantCurrentDbInfo={useAppSelector(getTenantCurrentDbInfo)}
      deepLinkInProgress={useAppSelector(getIsDeepLinkInProgress)}
      isOnSplashScreen={useAppSelector(getIsOnSplashScreen)}
      applyNewDb={() => dispatch(applyIfPending())}
    />
  );
}
