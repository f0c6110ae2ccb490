// Resolves what the in-tab player plays: the streaming service's stream or playlist, or a YouTube or Vimeo id.
import { useEffect, useEffectEvent, useState } from 'react';
import type { ContentItem } from '@/app/content/item/contentItem';
import { getImageUrl } from '@/app/lists/pictures';
import { type VideoProperties, VideoType } from '@/app/media/kinds';
import {
  getTovikVideoInfo,
  type TovikVideoInfo,
  type TovikVideoType,
} from '@/app/media/video/getTovikVideoInfo';
import { useTimeout } from '@/lib/hooks/useTimeout';
import { alert } from '@/platform/alert';
import type { CurrentVideo } from './playerProps';

interface Resolved {
  currentItem: CurrentVideo | null;
  tovikPlaylistItems: CurrentVideo[] | null;
  tovikVideoType: TovikVideoType | null;
}

const unresolved: Resolved = { currentItem: null, tovikPlaylistItems: null, tovikVideoType: null };

/** Gives the previous player time to unload. */
const switchDelay = 200;

const describeItem = (item: ContentItem): CurrentVideo => ({
  name: item.name,
  description: item.subtitle,
  thumbnail: getImageUrl(item.images),
});

function resolveStream(info: TovikVideoInfo, own: CurrentVideo): Resolved {
  if (info.type === 'playlist') {
    return { currentItem: info.data[0] ?? null, tovikPlaylistItems: info.data, tovikVideoType: info.type };
  }
  const currentItem = {
    name: own.name ?? info.data.name,
    description: own.description ?? info.data.description,
    thumbnail: info.data.thumbnail ?? own.thumbnail,
    streamingUrl: info.data.streamingUrl,
  };
  return { currentItem, tovikPlaylistItems: null, tovikVideoType: info.type };
}

/** The caller mounts anew for each video. */
export function useCurrentVideo(item: ContentItem, video: VideoProperties, onEmbedResolved: () => void) {
  const { videoType, videoUrl, videoId } = video;
  const [resolved, setResolved] = useState(unresolved);
  const [nextEntry, setNextEntry] = useState<CurrentVideo | null>(null);

  const applyAnswer = useEffectEvent((info: TovikVideoInfo | null) => {
    const stream = info && resolveStream(info, describeItem(item));
    if (stream?.currentItem) return setResolved(stream);
    setResolved({ ...unresolved, currentItem: describeItem(item) });
    alert('The video link is broken, please check and upload a new link.');
  });

  useEffect(() => {
    if (videoType !== VideoType.TOVIK) return;
    let isCurrent = true;
    void getTovikVideoInfo(videoUrl).then(info => {
      if (isCurrent) applyAnswer(info);
    });
    return () => {
      isCurrent = false;
    };
  }, [videoType, videoUrl]);

  function showEmbed() {
    onEmbedResolved();
    setResolved({ ...unresolved, currentItem: { ...describeItem(item), videoId: videoId ?? undefined } });
  }
  useTimeout(showEmbed, switchDelay, videoType === VideoType.YOUTUBE || videoType === VideoType.VIMEO);

  function showNextEntry() {
    setResolved({ ...resolved, currentItem: nextEntry });
    setNextEntry(null);
  }
  useTimeout(showNextEntry, switchDelay, nextEntry !== null);

  return {
    ...resolved,
    currentItem: nextEntry ? null : resolved.currentItem,
    openPlaylistRelatedItem: setNextEntry,
  };
}
