// Names the event on screen, and steps to the one before or after it.
import type { ServingEvent } from '@/hmt/core/apiTypes/servingRecords';
import { Color } from '@/hmt/core/host/colors';
import { formatDate, formatShortTimeRange, OWN_OFFSET } from '@/hmt/kit/format/dates';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { Fade } from '@/hmt/kit/primitives/Fade';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props {
  events: readonly ServingEvent[];
  index: number;
  onBack(): void;
  onForward(): void;
}

export const ScheduleEventHeader = ({ events, index, onBack, onForward }: Props) => (
  <Box
    alignItems="center"
    backgroundColor={Color.cardBackground}
    borderBottom
    height={64}
    horizontal
    paddingHorizontal={12}
    testID="scheduleEventHeader"
  >
    <Fade in={index > 0} testID="pageScheduleBack">
      <Arrow label="Previous time" name="ChevronLeft" onPress={onBack} />
    </Fade>
    <Box flex fullHeight>
      {events.map((event, position) => (
        <Fade center fullScreen in={position === index} key={event.id} testID={`eventTitle-${event.id}`}>
          <EventTitle event={event} />
        </Fade>
      ))}
    </Box>
    <Fade in={index < events.length - 1} testID="pageScheduleForward">
      <Arrow label="Next time" name="ChevronRight" onPress={onForward} />
    </Fade>
  </Box>
);

interface ArrowProps {
  name: 'ChevronLeft' | 'ChevronRight';
  label: string;
  onPress(): void;
}

const Arrow = ({ label, ...icon }: ArrowProps) => (
  <IconButton accessibilityLabel={label} diameter={26} fill={Color.primaryText} {...icon} />
);

function EventTitle({ event: { name, start, end } }: { event: ServingEvent }) {
  const times = formatShortTimeRange(start, end, OWN_OFFSET);
  return (
    <>
      <KitText accessibilityRole="header" align="center" numberOfLines={1} type="alt2">
        {name || formatDate(start, 'EEEE, MMMM d', OWN_OFFSET)}
      </KitText>
      <KitText align="center" color={Color.secondaryText} numberOfLines={1} type="text12">
        {name ? `${formatDate(start, 'EEE, MMM d', OWN_OFFSET)}, ${times}` : times}
      </KitText>
    </>
  );
}
