// The wide picture with an event's date box centered on its lower edge.
import { StyleSheet, View } from 'react-native';
import { Datebox } from '@/app/design/labels/Datebox';
import type { Timeframe } from '@/app/design/labels/timeframe';
import type { HeaderImageProps } from './headerProps';
import { ImageItemHeader } from './ImageItemHeader';

interface Props extends Omit<HeaderImageProps, 'isAudio' | 'videoThumbUrl'> {
  timeframe?: Timeframe | null;
}

export const EventHeaderImage = ({ timeframe, ...picture }: Props) => (
  <View>
    <ImageItemHeader {...picture} />
    <View style={styles.date}>
      <Datebox timeframe={timeframe} size="large" />
    </View>
  </View>
);

const styles = StyleSheet.create({ date: { height: 95, marginTop: -50, alignItems: 'center' } });
