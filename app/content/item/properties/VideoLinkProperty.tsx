// The row that opens a "video" property in the video player.
import { isPropertyYouTube } from '@/app/media/mediaLinks';
import { readText } from '@/app/storage/content/readJson';
import { PropertyRow } from './PropertyRow';
import { PropertyText } from './PropertyText';
import type { PropertyProps } from './propertyProps';

export function VideoLinkProperty(props: PropertyProps) {
  const { fields, icon, settings, playVideo } = props;
  const { title, data, url } = fields;
  const label = readText(title) ?? readText(data) ?? '';
  const isYouTube = isPropertyYouTube({ bos: JSON.stringify({ url }), header: label, icon });
  const text = isYouTube ? 'Watch' : label;
  return (
    <PropertyRow {...props} hideHeader={props.header === text} defaultAction={playVideo}>
      <PropertyText settings={settings}>{text}</PropertyText>
    </PropertyRow>
  );
}
