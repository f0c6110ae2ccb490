// The header of an event without a picture.
import { View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { getColorSetting } from '@/app/design/church/colors';
import type { Settings } from '@/app/design/church/settings';
import type { Timeframe } from '@/app/design/labels/timeframe';
import { useTheme } from '@/app/design/theme/useTheme';
import { EventDateBand } from './EventDateBand';
import type { TitleProps } from './headerProps';
import { ItemHeaderTitle } from './ItemHeaderTitle';

interface Props extends TitleProps {
  timeframe?: Timeframe | null;
  settings: Settings;
}

export function DefaultEventItemHeader({ timeframe, settings, ...title }: Props) {
  const { navigationBar } = useTheme().themeColors.background;
  const bgColor = roleOr(navigationBar, getColorSetting(settings, 'ui.titlebar.color') ?? navigationBar);
  return (
    <View>
      <EventDateBand timeframe={timeframe} bgColor={bgColor} />
      <ItemHeaderTitle {...title} />
    </View>
  );
}
