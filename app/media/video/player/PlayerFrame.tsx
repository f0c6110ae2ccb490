// Lays an in-tab video out over the tabs, in landscape or as the mini row. The video keeps its place in the tree
// in all three, so it never remounts.
import { type ReactNode, useContext, useEffect } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Covered } from '@/app/design/basics/Covered';
import { LoadingView } from '@/app/design/basics/LoadingView';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { CoverTabsContext } from '@/app/media/video/tabHeight';
import { MINI_PLAYER_HEIGHT } from '@/app/media/video/videos';
import { navigationService } from '@/app/navigation/navigationService';
import { useFocusedBackHandler } from '@/app/navigation/useFocusedBackHandler';
import { DeviceUtil } from '@/platform/device';
import { TouchableOpacity } from '@/platform/ui/touch';
import type { PlayerViewProps } from './playerProps';
import type { PlayerFrameState } from './usePlayerFrame';
import { VideoMiniPlayer } from './VideoMiniPlayer';
import { VideoOrientationLock } from './VideoOrientationLock';
import { VideoProgressBar } from './VideoProgressBar';
import { SEEK_BAR_HEIGHT, SEEK_BAR_PROGRESS_HEIGHT, VideoSeekBar } from './VideoSeekBar';
import { WebViewSheet } from './WebViewSheet';

interface Props {
  view: PlayerViewProps;
  frame: PlayerFrameState;
  /** The player, at the frame's width and height. */
  children: ReactNode;
  /** Over the shown part of the video: controls and thumbnails. */
  overlay?: ReactNode;
  /** Above the video, in portrait. */
  topBar?: { height: number; content: ReactNode };
  hasSeekBar: boolean;
  miniSubtitle?: string | null;
  /** The mini row has no play button, since the video doesn't play in it. */
  isStaticMode?: boolean;
}

/** Puts the played line on the video's lower edge. */
const seekBarOverlap = (SEEK_BAR_HEIGHT + SEEK_BAR_PROGRESS_HEIGHT - 1) / 2;

export function PlayerFrame({ view, frame, children, overlay, topBar, hasSeekBar, ...mini }: Props) {
  const { isMiniPlayer, isLandscape, safeAreaInsets, currentItem, navigationSettings } = view;
  const styles = useThemedStyles(createStyles);
  const isPortrait = !isMiniPlayer && !isLandscape;
  const isHidden = isMiniPlayer && view.isTabHidden;
  const videoBottom = frame.shownHeight + (topBar?.height ?? 0);
  const playback = {
    isVideoPlaying: view.isVideoPlaying,
    setIsVideoPlaying: view.setIsVideoPlaying,
    saveVideoAnalyticsEvent: view.saveVideoAnalyticsEvent,
  };

  let rootStyle: ViewStyle[] = [styles.full, { paddingBottom: safeAreaInsets.bottom }];
  let areaStyle: ViewStyle = { height: frame.shownHeight };
  if (isMiniPlayer) {
    rootStyle = [styles.mini, { bottom: view.miniPlayerBottomMargin }];
    areaStyle = { width: frame.width, pointerEvents: 'none' };
  } else if (isLandscape) {
    rootStyle = [styles.full];
    areaStyle = { flex: 1 };
  }

  return (
    <Covered isCovered={isHidden} style={[rootStyle, isHidden && styles.hidden]} testID="videoPlayer">
      {isPortrait && (
        <View
          style={{
            paddingTop: safeAreaInsets.top,
            backgroundColor: navigationSettings.navBarBackgroundColor,
          }}
        >
          {topBar?.content}
        </View>
      )}
      {isMiniPlayer && (
        <TouchableOpacity
          accessibilityLabel={`Expand video ${currentItem?.name ?? ''}`.trim()}
          accessibilityRole="button"
          onPress={frame.maximize}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={[styles.videoArea, areaStyle]} testID="videoArea">
        <View style={{ width: frame.width, height: frame.height }}>{children}</View>
        {overlay}
      </View>
      {isPortrait && hasSeekBar && (
        <VideoSeekBar
          {...playback}
          style={[styles.seekBar, { top: safeAreaInsets.top + videoBottom - seekBarOverlap }]}
        />
      )}
      {isPortrait && (
        <Covered isCovered={view.webviewUrl !== null} style={styles.below}>
          {currentItem ? view.underVideo : <LoadingView />}
        </Covered>
      )}
      {isPortrait && (
        <View style={styles.sheet}>
          <WebViewSheet
            isOnline={view.isOnline}
            onCloseWebview={view.onCloseWebview}
            safeAreaInsets={safeAreaInsets}
            screenHeight={view.screenHeight}
            settings={view.settings}
            url={view.webviewUrl}
            videoHeight={videoBottom}
          />
        </View>
      )}
      {isMiniPlayer ? (
        <>
          <VideoMiniPlayer
            {...playback}
            hasFailed={view.streamStatus === 'failed' || view.streamStatus === 'unknown'}
            isStaticMode={mini.isStaticMode}
            navigationSettings={navigationSettings}
            onClose={view.stopVideo}
            subtitle={mini.miniSubtitle}
            title={currentItem?.name ?? ''}
          />
          <VideoProgressBar style={styles.progressBar} />
        </>
      ) : (
        <FullPlayerEffects view={view} />
      )}
    </Covered>
  );
}

/** Mounted anew on every expansion, which puts its back handler before those of the screens that it covers. */
function FullPlayerEffects({ view }: Pick<Props, 'view'>) {
  const coverTabs = useContext(CoverTabsContext);
  const { setMiniPlayer } = view;

  useEffect(() => {
    coverTabs(true);
    return () => coverTabs(false);
  }, [coverTabs]);

  // It would hide what a link leads to.
  useEffect(() => navigationService.addCover(() => setMiniPlayer(true)), [setMiniPlayer]);

  useFocusedBackHandler(() => {
    view.saveVideoAnalyticsEvent({
      event: 'VideoPlayerMinimise',
      attributes: { MediaType: view.analyticsMediaType },
    });
    view.setMiniPlayer(true);
    return true;
  });

  return <VideoOrientationLock modalParams={view.modalParams} />;
}

const createStyles = ({ themeColors: { background } }: Theme) =>
  StyleSheet.create({
    full: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: background.card },
    mini: { position: 'absolute', left: 0, right: 0, height: MINI_PLAYER_HEIGHT, flexDirection: 'row' },
    hidden: { opacity: DeviceUtil.os === 'ios' ? 0.01 : 0, pointerEvents: 'none' },
    videoArea: {
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: Colors.BLACK,
    },
    seekBar: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
    below: { flex: 1 },
    sheet: { ...StyleSheet.absoluteFill, zIndex: 2, pointerEvents: 'box-none' },
    progressBar: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  });
