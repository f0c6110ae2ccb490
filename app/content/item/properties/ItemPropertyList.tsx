// The rows of an item's properties, each rendered by the component for its type.
import type { ComponentType } from 'react';
import { isOfferedOnThisDevice } from '@/app/content/actions/takeAction';
import { BlankifyProperty } from '@/app/content/item/pages/BlankifyProperty';
import { RichTextProperty } from '@/app/content/item/pages/RichTextProperty';
import { UserNoteProperty } from '@/app/content/item/userNote/UserNoteProperty';
import { type AudioPlayerState, getAudioStatus } from '@/app/media/audio/audioPlayer';
import { ItemType } from '@/app/media/kinds';
import { readText } from '@/app/storage/content/readJson';
import type { ItemProperty } from '@/app/storage/content/rows';
import { AudioProperty } from './AudioProperty';
import { CallToAction } from './CallToAction';
import { CarouselProperty } from './CarouselProperty';
import { KeyMetricsProperty } from './KeyMetricsProperty';
import { generateDataForProperty } from './propertyData';
import type { PropertyProps, PropertyServices } from './propertyProps';
import {
  AddressProperty,
  ContactShareProperty,
  PlainTextProperty,
  TimeframeProperty,
} from './textProperties';
import { VideoLinkProperty } from './VideoLinkProperty';

const components = new Map<string, ComponentType<PropertyProps>>([
  [ItemType.ADDRESS, AddressProperty],
  [ItemType.TIMEFRAME, TimeframeProperty],
  [ItemType.TEXT_HTML, RichTextProperty],
  [ItemType.BLANKIFY, BlankifyProperty],
  [ItemType.USER_NOTE, UserNoteProperty],
  [ItemType.ADD_TO_CONTACTS, ContactShareProperty],
  [ItemType.SHARE, ContactShareProperty],
  [ItemType.AUDIO, AudioProperty],
  [ItemType.VIDEO, VideoLinkProperty],
  [ItemType.CALL_TO_ACTION, CallToAction],
  [ItemType.GIVE, CallToAction],
  [ItemType.KEY_METRICS, KeyMetricsProperty],
  [ItemType.CAROUSEL, CarouselProperty],
]);

export const propertyComponentForType = (type: string) => components.get(type) ?? PlainTextProperty;

export interface PropertyListServices extends PropertyServices {
  audio_player: AudioPlayerState;
  playVideo(itemUuid?: string, propertyUuid?: string): void;
}

interface Props extends PropertyListServices {
  properties: ItemProperty[];
}

const isListed = (property: ItemProperty) =>
  !property.hide && (!property.action_bar || property.action_bar_dup) && isOfferedOnThisDevice(property);

export function ItemPropertyList({ properties, ...services }: Props) {
  return properties
    .filter(isListed)
    .map(property => <Property {...services} key={property.uuid} property={property} />);
}

type RowProps = Omit<Props, 'properties'> & { property: ItemProperty };

function Property({ property, playVideo, audio_player, ...services }: RowProps) {
  const Row = propertyComponentForType(property.type);
  const data = generateDataForProperty(property);
  const url = readText(data.fields.url);
  return (
    <Row
      {...data}
      {...services}
      key={property.uuid}
      uuid={property.uuid}
      itemUuid={property.item}
      audioStatus={getAudioStatus({ audio_player }, property.item, property.uuid, url)}
      playVideo={() => playVideo(property.item, property.uuid)}
    />
  );
}
