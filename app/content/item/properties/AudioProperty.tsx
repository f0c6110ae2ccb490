// The row that plays or pauses an "audio" property.
import { MediaStatus } from '@/app/media/kinds';
import { readText } from '@/app/storage/content/readJson';
import { PropertyRow } from './PropertyRow';
import { PropertyText } from './PropertyText';
import type { PropertyProps } from './propertyProps';

export function AudioProperty(props: PropertyProps) {
  const isLoading = props.audioStatus === MediaStatus.LOADING;
  const iconOverride = props.audioStatus === MediaStatus.PLAYING ? 'pause-1' : undefined;
  return (
    <PropertyRow {...props} hideHeader disabled={isLoading} loading={isLoading} iconOverride={iconOverride}>
      <PropertyText settings={props.settings}>{readText(props.fields.data)}</PropertyText>
    </PropertyRow>
  );
}
