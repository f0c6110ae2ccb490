// A colored band with an event's date box on its lower edge.
import { StyleSheet, View } from 'react-native';
import { Datebox } from '@/app/design/labels/Datebox';
import type { Timeframe } from '@/app/design/labels/timeframe';

export const EventDateBand = ({ timeframe, bgColor }: { timeframe?: Timeframe | null; bgColor?: string }) => (
  <View>
    <View style={[styles.band, { backgroundColor: bgColor }]} />
    <View style={styles.date}>
      <Datebox timeframe={timeframe} size="large" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  band: { height: 90 },
  date: { height: 95, marginTop: -45, alignItems: 'center' },
});
