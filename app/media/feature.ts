import { lazyModal } from '@/app/core/lazy/lazyModal';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import type { VideoModalParams } from '@/app/navigation/navigation';
import { LazyPlaceholder, placeholderModal } from '@/app/navigation/placeholders';
import { backHeader } from '@/app/navigation/screenOptions';
import { audioPlayerReducer } from './audio/audioPlayer';
import { audioPlayerSaga } from './audio/audioPlayerSaga';
import { subscribeToCastEvents } from './castEvents';
import { smartPlaybackReducer } from './video/smartPlayback';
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
  slices: { audio_player: audioPlayerReducer, smart_playback: smartPlaybackReducer, videos: videosReducer },
  saved: { audio_player: { keep: ['rate'] }, smart_playback: 'whole' },
  sagas: [audioPlayerSaga],
  modals: {
    VideoModalScreen: placeholderModal,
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
  onStart: subscribeToCastEvents,
};
