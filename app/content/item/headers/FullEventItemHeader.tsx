// The header of an event with a picture.
import { View } from 'react-native';
import type { Timeframe } from '@/app/design/labels/timeframe';
import { EventHeaderImage } from './EventHeaderImage';
import { getHeaderImageProps, type PictureHeaderProps } from './headerProps';
import { ItemHeaderTitle } from './ItemHeaderTitle';

export const FullEventItemHeader = (props: PictureHeaderProps & { timeframe?: Timeframe | null }) => (
  <View>
    <EventHeaderImage {...getHeaderImageProps(props)} timeframe={props.timeframe} />
    <ItemHeaderTitle {...props} />
  </View>
);
