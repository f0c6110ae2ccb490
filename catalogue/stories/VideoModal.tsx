/*
 * Shows the video modal with its error view in place of a video, one story for each of three
 * reasons a video cannot play.
 */
import { VideoErrorView } from '@/app/media/video/modal/VideoErrorView';
import { VideoModalView } from '@/app/media/video/modal/VideoModalView';
import { action } from '@/catalogue/engine/action';

/**
 * Takes the type of `reason` from the error view's own props, so a reason that view does not know
 * fails to compile.
 */
const showError = (reason: Parameters<typeof VideoErrorView>[0]['reason']) => (
  <VideoModalView onClose={action('Close')}>
    <VideoErrorView reason={reason} />
  </VideoModalView>
);

export const videoModalStories = {
  Offline: () => showError('offline'),
  'Unsupported format': () => showError('unsupported'),
  Failed: () => showError('failed'),
};
