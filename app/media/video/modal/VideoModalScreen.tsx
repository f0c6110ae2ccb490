// The modal that plays a video which the in-tab player doesn't take. The navigation slice's modal params name it.
import { useEffect, useState } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import { featureFlags } from '@/app/core/config/flags';
import { getNetworkStatus } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { useRegistered } from '@/app/core/store/registered';
import { updateVideoStatus } from '@/app/media/cardMediaActions';
import { type MediaStatus, type VideoProperties, VideoType } from '@/app/media/kinds';
import { getVideoKey, getVideoProperty } from '@/app/media/video/openVideoModal';
import { getVideoByUuid } from '@/app/media/video/videos';
import { vimeoPlayerUrl } from '@/app/media/video/vimeoPlayerUrl';
import { getVideoModalPropertyUuid, getVideoModalUuid } from '@/app/navigation/navigation';
import type { ScreenProps } from '@/app/navigation/routes';
import { DeviceUtil } from '@/platform/device';
import { orientation } from '@/platform/orientation';
import { FilePlayer } from './FilePlayer';
import { AndroidYouTubePlayer, FullscreenYouTubePlayer, WebPlayer } from './hostedPlayers';
import { VideoErrorView } from './VideoErrorView';
import { VideoModalView } from './VideoModalView';

type Props = ScreenProps<'VideoModalScreen'>;

export const VideoModalScreen = (props: Props) => <VideoModal {...props} isLegacy={false} />;

/** Without resume, the VideoView event and Android's own YouTube layout. */
export const VideoModalScreenLegacy = (props: Props) => <VideoModal {...props} isLegacy />;

function VideoModal({ navigation, isLegacy }: Props & { isLegacy: boolean }) {
  const dispatch = useAppDispatch();
  // A modal that opens over this one replaces the params.
  const [uuid] = useState(useAppSelector(getVideoModalUuid));
  const [propertyUuid] = useState(useAppSelector(getVideoModalPropertyUuid));
  const video = useResolvedVideo(uuid, propertyUuid);
  const isOnline = useAppSelector(getNetworkStatus);
  const { videoType, videoUrl } = video ?? {};

  useEffect(() => {
    if (isLegacy || !videoUrl) return;
    Analytics.saveEvent({
      event: 'VideoView',
      attributes: { Type: videoType, UUID: propertyUuid, URL: videoUrl },
    });
  }, [isLegacy, videoType, propertyUuid, videoUrl]);

  const [firstType] = useState(videoType);
  const isLandscape = DeviceUtil.os === 'android' && (isLegacy ? firstType : videoType) === VideoType.YOUTUBE;
  useEffect(() => {
    void (isLandscape ? orientation.lockLandscape() : orientation.unlock());
    return () => void orientation.lockPortrait();
  }, [isLandscape]);

  // A player can ask twice, at its end and on leaving full screen. That must not close the screen below too.
  const close = () => navigation.isFocused() && navigation.goBack();

  return (
    <VideoModalView onClose={close} isCloseButtonUnderVideo={isLegacy}>
      {video &&
        (isOnline ? (
          <Player
            key={videoUrl}
            video={video}
            videoKey={getVideoKey(uuid, propertyUuid)}
            itemUuid={uuid}
            isLegacy={isLegacy}
            onStatus={status => dispatch(updateVideoStatus(uuid, status))}
            onClose={close}
          />
        ) : (
          <VideoErrorView reason="offline" />
        ))}
    </VideoModalView>
  );
}

function useResolvedVideo(uuid: string, propertyUuid: string) {
  const dispatch = useAppDispatch();
  const { mediaContent } = useRegistered();
  const key = getVideoKey(uuid, propertyUuid);
  const item = useAppSelector(state => mediaContent.getItem(state, uuid));
  const video = useAppSelector(state => getVideoByUuid(state, key));

  const isItemMissing = !item;
  // biome-ignore lint/correctness/useExhaustiveDependencies: new content empties the items, and this one is needed again
  useEffect(() => {
    void dispatch(mediaContent.fetchItemIfNeeded(uuid));
  }, [dispatch, mediaContent, uuid, isItemMissing]);

  useEffect(() => {
    if (!item || video) return;
    dispatch(getVideoProperty(uuid, !propertyUuid)).catch(error =>
      console.warn("A video couldn't be resolved", error),
    );
  }, [dispatch, item, video, uuid, propertyUuid]);

  return video;
}

interface PlayerProps {
  video: VideoProperties;
  videoKey: string;
  itemUuid: string;
  isLegacy: boolean;
  onStatus(status: MediaStatus): void;
  onClose(): void;
}

function Player({ video, videoKey, itemUuid, isLegacy, ...events }: PlayerProps) {
  const { videoType, videoId, videoUrl } = video;
  const unsupported = <VideoErrorView reason="unsupported" />;
  switch (videoType) {
    case VideoType.VIMEO:
      if (!videoId) return unsupported;
      return <WebPlayer url={vimeoPlayerUrl(videoId, 'autoplay=1&title=0&byline=0&portrait=0')} />;
    case VideoType.YOUTUBE:
      if (!videoId) return unsupported;
      if (DeviceUtil.os === 'android' && !isLegacy) return <AndroidYouTubePlayer videoId={videoId} />;
      return <FullscreenYouTubePlayer videoId={videoId} itemUuid={itemUuid} {...events} />;
    case VideoType.TOVIK:
      return <WebPlayer url={videoUrl} />;
    default: {
      if (!videoUrl) return unsupported;
      const hasSmartPlayback = !isLegacy && featureFlags.VIDEO_SMART_PLAYBACK();
      return (
        <FilePlayer videoKey={videoKey} url={videoUrl} hasSmartPlayback={hasSmartPlayback} {...events} />
      );
    }
  }
}
