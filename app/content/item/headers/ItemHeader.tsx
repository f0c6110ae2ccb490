// Chooses an item's header by its template and by whether it is an event or a recording.
import type { ContentItem } from '@/app/content/item/contentItem';
import type { Settings } from '@/app/design/church/settings';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import type { AudioPlayerState } from '@/app/media/audio/audioPlayer';
import { getEventTimeframe, isItemAudio, isItemVideo } from '@/app/media/properties';
import { readImages } from '@/app/storage/content/readImages';
import { DefaultEventItemHeader } from './DefaultEventItemHeader';
import { DetailFullItemHeader } from './DetailFullItemHeader';
import { DetailPlainItemHeader } from './DetailPlainItemHeader';
import { DetailSquareItemHeader } from './DetailSquareItemHeader';
import { FullEventItemHeader } from './FullEventItemHeader';
import { type PlaybackProps, VideoAudioItemHeader } from './VideoAudioItemHeader';

interface Props extends PlaybackProps {
  item: ContentItem;
  settings: Settings;
  placeholderImageUrl?: string | null;
  audio_player: Pick<AudioPlayerState, 'playingStatuses'>;
}

export function ItemHeader({ item, settings, placeholderImageUrl, audio_player, ...playback }: Props) {
  const limitLines = useLineLimit();
  const { template, name, subtitle, properties = [] } = item;
  const timeframe = getEventTimeframe(properties);
  const title = { title: name, subtitle, numberOfLines: limitLines(subtitle ? 2 : 3) };

  if (template === 'detail-plain') {
    return timeframe ? (
      <DefaultEventItemHeader {...title} timeframe={timeframe} />
    ) : (
      <DetailPlainItemHeader {...title} />
    );
  }

  const isSquare = template === 'detail-square';
  if (!isSquare && !template?.includes('detail-full')) return null;

  const header = {
    ...title,
    itemImages: readImages(item.images),
    itemParentImages: readImages(item.parent?.images),
    placeholderImageUrl,
    settings,
  };
  if (timeframe) return <FullEventItemHeader {...header} timeframe={timeframe} />;
  if (isSquare)
    return <DetailSquareItemHeader {...header} audio={item.isAudio} videoThumbUrl={item.videoThumbUrl} />;
  if (isItemAudio(properties) || isItemVideo(properties)) {
    return (
      <VideoAudioItemHeader
        {...header}
        {...playback}
        item={item}
        audio={item.isAudio}
        audioPlayer={audio_player}
      />
    );
  }
  return <DetailFullItemHeader {...header} type={template} />;
}
