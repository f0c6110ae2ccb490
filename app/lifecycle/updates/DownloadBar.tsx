// The content update bar above the tabs, in three states: downloading, ready to refresh, and done.
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { popoverStyles } from '@/app/design/icons/popoverStyles';
import { TAB_BAR_HEIGHT, useReportBottomInset } from '@/app/design/lists/bottomInset';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { useTabHeight } from '@/app/media/video/tabHeight';
import type { CurrentDbInfo } from '@/app/tenant/record';
import {
  DownloadingIndicator,
  pillHeight,
  RefreshButton,
  UpdatedCheck,
  ViewNewMessageButton,
} from './barContents';
import { GlidingBox } from './GlidingBox';

export interface DownloadBarProps {
  /** Something else has the user's attention, so the bar stays below the screen. */
  isHidden: boolean;
  isPullingToRefresh: boolean;
  isDbDownloading: boolean;
  isDbApplyPending: boolean;
  dbDownloadError: string | null;
  primaryColor: string;
  tenantCurrentDbInfo?: CurrentDbInfo;
  deepLinkInProgress: boolean;
  isOnSplashScreen: boolean;
  applyNewDb: () => void;
}

const glideTime = 275;
const appliedTime = 1200;
const barHeight = 50;

/** After new content has been applied the bar says so for a moment, and slides down as it is. */
type Leaving = 'no' | 'applied' | 'sliding';

function useLeaving({ isDbApplyPending, isDbDownloading, isPullingToRefresh }: DownloadBarProps) {
  const [leaving, setLeaving] = useState<Leaving>('no');
  const [last, setLast] = useState({ isDbApplyPending, isPullingToRefresh });
  const [wasPulling, setWasPulling] = useState(false);

  if (last.isDbApplyPending !== isDbApplyPending || last.isPullingToRefresh !== isPullingToRefresh) {
    setLast({ isDbApplyPending, isPullingToRefresh });
    if (last.isDbApplyPending && !isDbApplyPending && !isDbDownloading && leaving === 'no') {
      setLeaving('applied');
      // The pull may end together with the apply that it has brought about.
      setWasPulling(last.isPullingToRefresh || isPullingToRefresh);
    }
  }

  useEffect(() => {
    if (leaving === 'no') return;
    const isApplied = leaving === 'applied';
    const timer = setTimeout(
      () => setLeaving(isApplied ? 'sliding' : 'no'),
      isApplied ? appliedTime : glideTime,
    );
    return () => clearTimeout(timer);
  }, [leaving]);

  // The next download doesn't wait for that message.
  return isDbDownloading ? { leaving: 'no' as const, wasPulling } : { leaving, wasPulling };
}

function getBottom(
  { isHidden, isDbDownloading, isDbApplyPending }: DownloadBarProps,
  { leaving, wasPulling }: ReturnType<typeof useLeaving>,
) {
  if (leaving === 'sliding') return -51;
  if (isDbDownloading) return isHidden ? -51 : 49;
  if (isDbApplyPending) return isHidden ? -35 : 70;
  if (leaving === 'applied') return isHidden || wasPulling ? -35 : 70;
  return -51;
}

function useColors(primaryColor: string, isPill: boolean) {
  const isDark = useTheme().isDarkMode;
  if (isPill) {
    return { borderColor: primaryColor, backgroundColor: isDark ? Colors.BLUE_GREY_DARK_285 : Colors.WHITE };
  }
  return isDark
    ? { borderColor: Colors.WHITE_ALPHA_20, backgroundColor: Colors.BLUE_GREY_DARK_285_ALPHA_90 }
    : { borderColor: Colors.BLACK_ALPHA_20, backgroundColor: Colors.WHITE_ALPHA_90 };
}

export function DownloadBar(props: DownloadBarProps) {
  const { isDbDownloading, isDbApplyPending, primaryColor, applyNewDb } = props;
  const window = useWindowDimensions();
  const farewell = useLeaving(props);
  const isPill = !isDbDownloading && (isDbApplyPending || farewell.leaving !== 'no');
  const colors = useColors(primaryColor, isPill);
  const bottom = getBottom(props, farewell);
  const height = isPill ? pillHeight : barHeight;
  // What scrolls ends above the mini players, so it needs no more room when they lift the bar.
  const playersHeight = Math.max(0, useTabHeight().tabHeight - TAB_BAR_HEIGHT);
  const hasFailed = Boolean(props.dbDownloadError) && !isPill;
  useReportBottomInset(hasFailed || bottom < 0 ? 0 : bottom + height);
  if (hasFailed) return null;

  const isForMessage = props.deepLinkInProgress && !props.isOnSplashScreen;
  const inset = isPill ? window.width / 2 - (isForMessage ? 90 : 60) : -1;

  const content = () => {
    if (isDbDownloading) {
      return (
        <DownloadingIndicator primaryColor={primaryColor} tenantCurrentDbInfo={props.tenantCurrentDbInfo} />
      );
    }
    if (isPill && isForMessage)
      return <ViewNewMessageButton primaryColor={primaryColor} onPress={applyNewDb} />;
    if (isDbApplyPending) return <RefreshButton primaryColor={primaryColor} onPress={applyNewDb} />;
    return isPill && <UpdatedCheck primaryColor={primaryColor} />;
  };
  return (
    <GlidingBox
      duration={glideTime}
      isAway={bottom < 0}
      shape={{
        ...colors,
        bottom: bottom < 0 ? bottom : bottom + playersHeight,
        left: inset,
        right: inset,
        height,
        borderRadius: isPill ? pillHeight / 2 : 0,
      }}
      style={popoverStyles.container}
    >
      {content()}
    </GlidingBox>
  );
}
