// The header of an event without a picture: a colored band with the date box on its lower edge.
import { StyleSheet, View } from 'react-native';
import { Datebox } from '@/app/design/labels/Datebox';
import type { Timeframe } from '@/app/design/labels/timeframe';
import { useTheme } from '@/app/design/theme/useTheme';
import type { TitleProps } from './headerProps';
import { ItemHeaderTitle } from './ItemHeaderTitle';

interface Props extends TitleProps {
  timeframe?: Timeframe | null;
}

export function DefaultEventItemHeader({ timeframe, ...title }: Props) {
  const { navigationBar } = useTheme().themeColors.background;
  return (
    <View>
      <View style={[styles.band, { backgroundColor: navigationBar }]} />
      <View style={styles.date}>
        <Datebox timeframe={timeframe} size="large" />
      </View>
      <ItemHeaderTitle {...title} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { height: 90 },
  date: { height: 95, marginTop: -45, alignItems: 'center' },
});
