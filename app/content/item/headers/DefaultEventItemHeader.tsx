// The header of an event without a picture.
import { View } from 'react-native';
import type { Timeframe } from '@/app/design/labels/timeframe';
import { useTheme } from '@/app/design/theme/useTheme';
import { EventDateBand } from './EventDateBand';
import type { TitleProps } from './headerProps';
import { ItemHeaderTitle } from './ItemHeaderTitle';

interface Props extends TitleProps {
  timeframe?: Timeframe | null;
}

export function DefaultEventItemHeader({ timeframe, ...title }: Props) {
  const { navigationBar } = useTheme().themeColors.background;
  return (
    <View>
      <EventDateBand timeframe={timeframe} bgColor={navigationBar} />
      <ItemHeaderTitle {...title} />
    </View>
  );
}
