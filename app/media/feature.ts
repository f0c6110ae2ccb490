import { featureFlags } from '@/app/core/config/flags';
import { lazyModal } from '@/app/core/lazy/lazyModal';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import type { VideoModalParams } from '@/app/navigation/navigation';
import { LazyPlaceholder, placeholderModal } from '@/app/navigation/placeholders';
import { backHeader } from '@/app/navigation/screenOptions';
import { audioPlayerReducer } from './audio/audioPlayer';
import { audioPlayerSaga } from './audio/audioPlayerSaga';
import { subscribeToCastEvents } from './cast/castEvents';
import { googleCastReducer } from './cast/googleCast';
import { audioDownloadsReducer } from './downloads/audioDownloads';
import { smartPlaybackReducer } from './video/smartPlayback';
import { VideoPlayerLayer, videoPlayerLoader } from './video/VideoPlayerLayer';
import { videosReducer } from './video/videos';
import { createImageModalOptions } from './viewers/imageModalOptions';

declare module '@/app/navigation/routes' {
  interface Routes {
    VideoModalScreen: VideoModalParams | undefined;
    AudioPlayer: { analyticsAttributes?: Record<string, string> } | undefined;
    ImageModal: { imageUri: string } | undefined;
    DownloadsScreen: undefined;
  }
}

export const mediaFeature: Feature = {
  slices: {
    audio_player: audioPlayerReducer,
    audio_downloads: audioDownloadsReducer,
    google_cast: googleCastReducer,
    smart_playback: smartPlaybackReducer,
    videos: videosReducer,
  },
  saved: { audio_player: { keep: ['rate'] }, audio_downloads: 'whole', smart_playback: 'whole' },
  sagas: [audioPlayerSaga],
  modals: {
    VideoModalScreen: lazyModal(async () => {
      const screens = await import('./video/modal/VideoModalScreen');
      return featureFlags.TOVIK_DRAGGABLE_ANALYTICS()
        ? screens.VideoModalScreen
        : screens.VideoModalScreenLegacy;
    }),
    AudioPlayer: placeholderModal,
    ImageModal: {
      screen: lazyModal(async () => (await import('./viewers/ImageModal')).ImageModal),
      options: createImageModalOptions,
    },
  },
  screens: {
    DownloadsScreen: {
      screen: LazyPlaceholder,
      options: backHeader('Downloads'),
      analyticsName: 'Downloads',
      hidesPlayers: true,
    },
  },
  containers: {
    pdf: lazyScreen(async () => (await import('./viewers/PdfContainerScreen')).PdfContainerScreen),
    web_view: lazyScreen(async () => (await import('./viewers/WebPageContainer')).WebPageContainer),
  },
  layers: { overTabs: VideoPlayerLayer },
  preload: { afterTabs: [videoPlayerLoader] },
  onStart: subscribeToCastEvents,
};
