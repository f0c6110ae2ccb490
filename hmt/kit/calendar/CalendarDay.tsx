// The frame of every calendar's day cells.
import type { ReactNode } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { formatDate } from '@/hmt/kit/format/dates';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import type { ColorValue } from '@/hmt/kit/style/families';

interface Props {
  /** Such as "2027-03-08". */
  date: string;
  isToday?: boolean;
  /** It is over. */
  isDisabled?: boolean;
  /** The number's color. */
  dayColor?: ColorValue;
  height?: number;
  /** What the cell's marks mean, such as "2 events". It follows the date in the cell's label. */
  description?: string;
  /** Without it, the cell can't be pressed. */
  onPress?: () => void;
  testID?: string;
  /** Shown behind the number. */
  children?: ReactNode;
}

function getNumberColor({ dayColor, isToday, isDisabled }: Props): ColorValue {
  if (dayColor) return dayColor;
  if (isToday) return Color.primary;
  return isDisabled ? Color.secondaryText : Color.primaryText;
}

export function CalendarDay(props: Props) {
  const { date, height = 40, description, isToday, isDisabled, onPress, testID, children } = props;
  const label = [isToday && 'Today', formatDate(date, 'EEEE, MMMM d'), description]
    .filter(Boolean)
    .join(', ');
  return (
    <Touchable
      accessibilityLabel={label}
      accessible
      activeType="haptic"
      fullWidth
      onPress={onPress}
      testID={testID}
    >
      <Box center fullWidth height={height}>
        {children}
        <KitText color={getNumberColor(props)} textDecorationLine={isDisabled ? 'line-through' : undefined}>
          {Number(date.slice(8))}
        </KitText>
      </Box>
    </Touchable>
  );
}
