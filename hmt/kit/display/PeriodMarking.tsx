// Marks a period of days in a calendar. Each day renders its own part of the band.
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { Box } from '@/hmt/kit/primitives/Box';
import type { ColorValue } from '@/hmt/kit/style/families';
import { convertHexToRgb } from '@/lib/convertHexToRgb';

interface Props {
  /** The day's place in the period. A day without one isn't marked. */
  marking?: { startingDay?: boolean; endingDay?: boolean };
  /** The color of the whole band. Without it, the first and the last day stand out. */
  color?: ColorValue;
}

const HEIGHT = 40;

export function PeriodMarking({ marking, color }: Props) {
  const { colors } = useTheme();
  if (!marking) return null;
  const { startingDay = false, endingDay = false } = marking;
  const bandColor = color ?? convertHexToRgb(colors.primary, 0.2);
  return (
    <Box center fullScreen pointerEvents="none">
      <Box height={HEIGHT} horizontal position="absolute" style={{ left: 0, right: 0 }}>
        <Box backgroundColor={startingDay ? undefined : bandColor} flex />
        <Box backgroundColor={endingDay ? undefined : bandColor} flex />
      </Box>
      {(startingDay || endingDay) && (
        <Box backgroundColor={color ?? Color.primary} circularDiameter={HEIGHT} />
      )}
    </Box>
  );
}
