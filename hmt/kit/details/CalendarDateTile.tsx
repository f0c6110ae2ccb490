// A date as a page of a tear-off calendar.
import { Color } from '@/hmt/core/host/colors';
import { useIsDarkMode } from '@/hmt/core/host/theme';
import { formatDate } from '@/hmt/kit/format/dates';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';

interface Props {
  /** ISO 8601. */
  date: string;
  /** In which it is shown; by default the phone's. */
  zone?: string;
  /** A dark theme always has the dark one. */
  variant?: 'light' | 'dark';
  size?: 'sm' | 'lg';
  /** Shows a spinner in place of the date. */
  pending?: boolean;
  rounded?: boolean;
  testID?: string;
}

const sizes = {
  sm: { side: 56, monthType: 'text9', dayType: 'text6' },
  lg: { side: 88, monthType: 'text10', dayType: 'text3' },
} as const;

export function CalendarDateTile({
  date,
  zone,
  variant = 'light',
  size = 'sm',
  pending = false,
  rounded = false,
  testID,
}: Props) {
  const isDarkMode = useIsDarkMode();
  const isLight = variant === 'light' && !isDarkMode;
  const { side, monthType, dayType } = sizes[size];
  const color = isLight ? Color.greyDark100 : Color.white;
  return (
    <Box
      backgroundColor={isLight ? Color.white : Color.greyDark200}
      border={isLight}
      borderRadius={rounded ? 3 : 0}
      center
      height={side}
      testID={testID}
      width={side}
    >
      {pending ? (
        <LoadingIndicator color={color} variant="inline" />
      ) : (
        <>
          <KitText color={color} type={monthType}>
            {formatDate(date, 'MMM', zone).toUpperCase()}
          </KitText>
          <KitText color={color} type={dayType}>
            {formatDate(date, 'd', zone)}
          </KitText>
        </>
      )}
    </Box>
  );
}
