// The screen of a container of type "video_playback".
import { useEffect, useId } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { silenceOthers } from '@/app/media/silenceOthers';
import { getContainerVideo, pauseContainerVideo } from '@/app/media/video/containerVideo';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { VideoPlaybackView } from './VideoPlaybackView';

type Props = Pick<ContainerProps, 'url' | 'settings'> & {
  navigation?: Pick<ContainerProps['navigation'], 'addListener'>;
};

export function VideoPlaybackContainer({ url, settings, navigation }: Props) {
  const dispatch = useAppDispatch();
  const id = useId();
  const isPaused = useAppSelector(state => getContainerVideo(state) !== id);

  const setIsPaused = useStableCallback((shouldPause: boolean) => {
    if (shouldPause) dispatch(pauseContainerVideo(id));
    else if (isPaused) dispatch(silenceOthers('otherVideo', id));
  });

  const hasVideo = !!url;
  useEffect(() => {
    if (!hasVideo) return;
    setIsPaused(false);
    return () => setIsPaused(true);
  }, [hasVideo, setIsPaused]);

  // The screen stays mounted behind other tabs, where nobody could stop its sound.
  useEffect(() => navigation?.addListener('blur', () => setIsPaused(true)), [navigation, setIsPaused]);

  return <VideoPlaybackView url={url} settings={settings} isPaused={isPaused} setIsPaused={setIsPaused} />;
}
