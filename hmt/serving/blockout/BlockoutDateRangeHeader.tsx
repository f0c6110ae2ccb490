import { Color } from '@/hmt/core/host/colors';
import { formatDate } from '@/hmt/kit/format/dates';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props {
  startDate?: Date;
  endDate?: Date;
}

/** Asks for the days, and shows those that are chosen. */
export const BlockoutDateRangeHeader = ({ startDate, endDate }: Props) => (
  <Box
    backgroundColor={Color.cardBackground}
    borderBottom
    center
    minHeight={80}
    padding="sm"
    style={{ gap: 4 }}
  >
    <KitText color={Color.secondaryText} type="text10">
      When are you unavailable to serve?
    </KitText>
    {startDate && (
      <Box accessible alignItems="center" fullWidth horizontal justifyContent="space-evenly">
        <Boundary date={startDate} testID="startDateBoundary" />
        {endDate && (
          <>
            <IconButton diameter={16} fill={Color.primaryText} name="ArrowRightCircle" />
            <Boundary date={endDate} testID="endDateBoundary" />
          </>
        )}
      </Box>
    )}
  </Box>
);

const Boundary = ({ date, testID }: { date: Date; testID: string }) => (
  <KitText fontSize={22} testID={testID}>
    {formatDate(date, 'MMM d')}
  </KitText>
);
