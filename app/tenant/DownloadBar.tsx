import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { getOpenMessageUuid } from '@/app/messages/messages';
import {
  getActiveTabDeepRouteMessageId,
  getIsDeepLinkInProgress,
  getIsOnSplashScreen,
  getIsOnTabs,
} from '@/app/navigation/navigation';
import { useAppDispatch, useAppSelector } from '@/app/shell/hooks';
import type { RootState } from '@/app/shell/state';
import { getDbDownloadError, getIsDbApplyPending, getIsDbDownloading, isPullingToRefresh } from './contentDb';
import { applyNewDb } from './newContent';
import { getTenantCurrentDbInfo } from './tenant';
import { DownloadBar as Bar } from './updates/DownloadBar';

const isHidden = (state: RootState) =>
  Boolean(getOpenMessageUuid(state)) ||
  Boolean(getActiveTabDeepRouteMessageId(state)) ||
  isPullingToRefresh(state) ||
  !getIsOnTabs(state);

/** Tells above the tabs of new content. It lies over all screens. */
export function DownloadBar() {
  const dispatch = useAppDispatch();
  return (
    <Bar
      isHidden={useAppSelector(isHidden)}
      isPullingToRefresh={useAppSelector(isPullingToRefresh)}
      isDbDownloading={useAppSelector(getIsDbDownloading)}
      isDbApplyPending={useAppSelector(getIsDbApplyPending)}
      dbDownloadError={useAppSelector(getDbDownloadError)}
      primaryColor={useAppSelector(getAppPrimaryColor)}
      tenantCurrentDbInfo={useAppSelector(getTenantCurrentDbInfo)}
      deepLinkInProgress={useAppSelector(getIsDeepLinkInProgress)}
      isOnSplashScreen={useAppSelector(getIsOnSplashScreen)}
      applyNewDb={() => void dispatch(applyNewDb())}
    />
  );
}
