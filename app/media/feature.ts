/*
 * Describes the media part of the app as one object: its state and sagas, the state that is saved,
 * and its modals, screens, containers and layers. Reducers and sagas are imported directly, while
 * most of the views are loaded by dynamic imports when they are asked for. Some lazy views are
 * also listed for preloading. The route types declared here give the parameters of the modals and
 * the screen that the object registers under the same names.
 */
import { featureFlags } from '@/app/core/config/flags';
import { lazyModal } from '@/app/core/lazy/lazyModal';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import type { VideoModalParams } from '@/app/navigation/navigation';
import { backHeader } from '@/app/navigation/screenOptions';
import { DeviceUtil } from '@/platform/device';
import { AudioMiniPlayerLayer, LazyAudioMiniPlayer } from './audio/AudioMiniPlayerLayer';
import { audioPlayerReducer } from './audio/audioPlayer';
import { audioPlayerSaga } from './audio/audioPlayerSaga';
import { subscribeToCastEvents } from './cast/castEvents';
import { googleCastReducer } from './cast/googleCast';
import { audioDownloadsReducer } from './downloads/audioDownloads';
import { audioDownloadsSaga } from './downloads/audioDownloadsSaga';
import { containerVideoReducer } from './video/containerVideo';
import { smartPlaybackReducer } from './video/smartPlayback';
import { VideoPlayerLayer, videoPlayerLoader } from './video/VideoPlayerLayer';
import { videosReducer } from './video/videos';
import { createImageModalOptions } from './viewers/imageModalOptions';

/**
 * The names must match the keys under `modals` and `screens` below. A type that includes undefined
 * lets a route be opened without parameters.
 */
declare module '@/app/navigation/routes' {
  interface Routes {
    VideoModalScreen: VideoModalParams | undefined;
    AudioPlayer: { position?: number; analyticsAttributes?: Record<string, string> } | undefined;
    ImageModal: { imageUri: string } | undefined;
    DownloadsScreen: undefined;
  }
}

/**
 * Held in a constant because it is used twice, as the modal's screen and in the preload list, and
 * both must mean the same lazy component. The same goes for `DownloadsScreen`.
 */
const AudioPlayer = lazyModal(async () => (await import('./audio/player/AudioPlayer')).AudioPlayer);
const DownloadsScreen = lazyScreen(async () => (await import('./downloads/DownloadsScreen')).DownloadsScreen);

/**
 * `satisfies` checks the shape but keeps the exact types of the values. The downloads are saved
 * whole, since the saga compares that list with the folder at the next launch. Of the audio player
 * only the rate is kept, and slices that `saved` doesn't name, such as `google_cast`, aren't
 * listed for saving. The slice keys have to match those in the state type.
 */
export const mediaFeature = {
  slices: {
    audio_player: audioPlayerReducer,
    audio_downloads: audioDownloadsReducer,
    google_cast: googleCastReducer,
    smart_playback: smartPlaybackReducer,
    videos: videosReducer,
    container_video: containerVideoReducer,
  },
  saved: { audio_player: { keep: ['rate'] }, audio_downloads: 'whole', smart_playback: 'whole' },
  sagas: [audioPlayerSaga, audioDownloadsSaga],
  modals: {
    VideoModalScreen: lazyModal(async () => {
      const screens = await import('./video/modal/VideoModalScreen');
      // The flag is read when the modal's code loads, not when this module does. Both variants
      // come from the same import, so the choice doesn't change what is loaded.
      return featureFlags.TOVIK_DRAGGABLE_ANALYTICS()
        ? screens.VideoModalScreen
        : screens.VideoModalScreenLegacy;
    }),
    AudioPlayer: {
      screen: AudioPlayer,
      options: {
        animation: 'slide_from_bottom',
        gestureEnabled: DeviceUtil.os === 'ios',
        // The swipe down may also start on the artwork.
        gestureResponseDistance: 450,
      },
    },
    ImageModal: {
      screen: lazyModal(async () => (await import('./viewers/ImageModal')).ImageModal),
      options: createImageModalOptions,
    },
  },
  screens: {
    DownloadsScreen: {
      screen: DownloadsScreen,
      options: backHeader('Downloads'),
      analyticsName: 'Downloads',
      hidesPlayers: true,
    },
  },
  containers: {
    pdf: lazyScreen(async () => (await import('./viewers/PdfContainerScreen')).PdfContainerScreen),
    video_playback: lazyScreen(
      async () => (await import('./video/container/VideoPlaybackContainer')).VideoPlaybackContainer,
    ),
    web_view: lazyScreen(async () => (await import('./viewers/WebPageContainer')).WebPageContainer),
  },
  layers: { overTabs: VideoPlayerLayer, aboveTabBar: AudioMiniPlayerLayer },
  preload: { afterTabs: [AudioPlayer, LazyAudioMiniPlayer, videoPlayerLoader, DownloadsScreen] },
  onStart: subscribeToCastEvents,
} satisfies Feature;
