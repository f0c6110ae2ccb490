// The size of the video's box, and the changes between the full and the mini player.
import { LayoutAnimation } from 'react-native';
import { MINI_PLAYER_HEIGHT } from '@/app/media/video/videos';
import { DeviceUtil } from '@/platform/device';
import { useKeyboardVisible } from '@/platform/keyboard/useKeyboardVisible';
import type { PlayerViewProps } from './playerProps';

export interface PlayerFrameState {
  /** The size of the whole picture. */
  width: number;
  height: number;
  /** The keyboard leaves room for the middle two thirds of the picture. */
  shownHeight: number;
  minimize(): void;
  maximize(): void;
}

function getBoxSize(
  { isMiniPlayer, screenWidth, screenHeight, aspectRatio }: PlayerViewProps,
  miniWidth = MINI_PLAYER_HEIGHT * aspectRatio,
) {
  if (isMiniPlayer) return { width: miniWidth, height: MINI_PLAYER_HEIGHT };
  return screenWidth / screenHeight < aspectRatio
    ? { width: screenWidth, height: screenWidth / aspectRatio }
    : { width: screenHeight * aspectRatio, height: screenHeight };
}

/** Hand the result to `PlayerFrame`. */
export function usePlayerFrame(view: PlayerViewProps, miniWidth?: number): PlayerFrameState {
  const [isKeyboardVisible, dismissKeyboard] = useKeyboardVisible();
  const { width, height } = getBoxSize(view, miniWidth);
  const isCropped = isKeyboardVisible && !view.isMiniPlayer && !view.isLandscape;

  function resize(isMini: boolean) {
    if (DeviceUtil.os === 'ios') LayoutAnimation.easeInEaseOut();
    if (isKeyboardVisible) dismissKeyboard();
    view.saveVideoAnalyticsEvent({
      event: isMini ? 'VideoPlayerMinimise' : 'VideoPlayerMaximise',
      attributes: { MediaType: view.analyticsMediaType },
    });
    view.setMiniPlayer(isMini);
  }

  return {
    width,
    height,
    shownHeight: isCropped ? (height * 2) / 3 : height,
    minimize: () => resize(true),
    maximize: () => resize(false),
  };
}
