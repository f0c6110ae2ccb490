// The start and the end of something within one day: wheels in place on an iPhone, and dialogs on Android.
import { Color } from '@/hmt/core/host/colors';
import { Cell } from '@/hmt/kit/cells/Cell';
import { DatePicker } from '@/hmt/kit/dates/DatePicker';
import { formatISO8601Date, formatShortTime } from '@/hmt/kit/format/dates';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { isAndroid } from '@/hmt/kit/style/platform';
import { useToggle } from '@/lib/hooks/useToggle';

interface Props {
  startTime: Date;
  endTime: Date;
  /** Both get the chosen time on the day of the value that it replaces. */
  onChangeStartTime(time: Date): void;
  onChangeEndTime(time: Date): void;
}

interface TimeProps {
  label: string;
  value: Date;
  onChange(time: Date): void;
  testID: string;
}

export function TimeRangePicker({ startTime, endTime, onChangeStartTime, onChangeEndTime }: Props) {
  const start = { value: startTime, onChange: onChangeStartTime, testID: 'startTime' };
  const end = { value: endTime, onChange: onChangeEndTime, testID: 'endTime' };
  if (isAndroid()) {
    return (
      <Box backgroundColor={Color.cardBackground} borderBottom>
        <TimeCell {...start} label="Start Time" />
        <Divider isInset />
        <TimeCell {...end} label="End Time" />
      </Box>
    );
  }
  return (
    <Box backgroundColor={Color.cardBackground} borderBottom horizontal padding style={{ gap: 16 }}>
      <TimeWheels {...start} label="From" />
      <TimeWheels {...end} label="To" />
    </Box>
  );
}

/** A picker may answer with another day. */
function setTime(day: Date, time: Date): Date {
  const date = new Date(day);
  date.setHours(time.getHours(), time.getMinutes(), 0, 0);
  return date;
}

const TimeWheels = ({ label, value, onChange, testID }: TimeProps) => (
  <Box alignItems="center" flex>
    <KitText color={Color.secondaryText} marginBottom="xs" type="text10">
      {label}
    </KitText>
    <DatePicker
      // A browser's field keeps what it started with.
      key={formatISO8601Date(value)}
      accessibilityLabel={label}
      mode="time"
      onChange={time => time && onChange(setTime(value, time))}
      testID={testID}
      value={value}
    />
  </Box>
);

function TimeCell({ label, value, onChange, testID }: TimeProps) {
  const [isOpen, open, close] = useToggle();
  const time = formatShortTime(value);
  return (
    <>
      <Cell
        accessibilityLabel={`${label}: ${time}`}
        activeType="opacity"
        onPress={open}
        rightText={time}
        rightTextColor={Color.secondaryText}
        rightTextType="text10"
        size="sm"
        text={label}
        textType="text10"
      />
      {isOpen && (
        <DatePicker
          accessibilityLabel={label}
          mode="time"
          onChange={chosen => {
            close();
            if (chosen) onChange(setTime(value, chosen));
          }}
          testID={testID}
          value={value}
        />
      )}
    </>
  );
}
