// The header of an event with a picture, which has the date box centered on its lower edge.
import { StyleSheet, View } from 'react-native';
import { Datebox } from '@/app/design/labels/Datebox';
import type { Timeframe } from '@/app/design/labels/timeframe';
import { getHeaderImageProps, type PictureHeaderProps } from './headerProps';
import { ImageItemHeader } from './ImageItemHeader';
import { ItemHeaderTitle } from './ItemHeaderTitle';

export const FullEventItemHeader = (props: PictureHeaderProps & { timeframe?: Timeframe | null }) => (
  <View>
    <ImageItemHeader {...getHeaderImageProps(props)} />
    <View style={styles.date}>
      <Datebox timeframe={props.timeframe} size="large" />
    </View>
    <ItemHeaderTitle {...props} />
  </View>
);

const styles = StyleSheet.create({ date: { height: 95, marginTop: -50, alignItems: 'center' } });
