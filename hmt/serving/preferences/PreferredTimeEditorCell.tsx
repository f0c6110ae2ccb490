import { Color } from '@/hmt/core/host/colors';
import { Button } from '@/hmt/kit/buttons/Button';
import { Cell } from '@/hmt/kit/cells/Cell';
import { formatDate, formatShortTimeRange } from '@/hmt/kit/format/dates';
import { getNow } from '@/hmt/kit/format/now';
import { PickerField } from '@/hmt/kit/pickers/PickerField';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { TimeRangePicker } from '@/hmt/serving/components/TimeRangePicker';
import { useToggle } from '@/lib/hooks/useToggle';
import {
  formatPreferredTime,
  getWeekday,
  moveToWeekday,
  type PreferredTime,
  parsePreferredTime,
} from './preferredTimes';

interface Props {
  time: PreferredTime;
  onChange(time: PreferredTime): void;
  onDelete(time: PreferredTime): void;
}

const weekdays = [0, 1, 2, 3, 4, 5, 6].map(id => ({
  id,
  label: formatDate(moveToWeekday(getNow(), id), 'EEEE'),
}));

/** A card in which a preferred time is changed or deleted. */
export function PreferredTimeEditorCell({ time, onChange, onDelete }: Props) {
  const [isOpen, , , toggle] = useToggle();
  const weekday = getWeekday(time);
  const [start, end] = [parsePreferredTime(time.start), parsePreferredTime(time.end)];
  const move = (date: Date, day = weekday) => formatPreferredTime(moveToWeekday(date, day));
  const range = formatShortTimeRange(start, end);
  return (
    <Box backgroundColor={Color.cardBackground} borderVertical testID={`${time.id}-timePreference`}>
      <PickerField
        items={weekdays}
        label="Day"
        onChange={(day: number) => onChange({ ...time, start: move(start, day), end: move(end, day) })}
        pickerPrompt="Choose Day Of The Week"
        testID={`${time.id}-day`}
        value={weekday}
      >
        {() => (
          <Cell
            flex
            rightContent={
              <KitText color={Color.secondaryText} testID={`${time.id}-dayPicker`} type="text10">
                {weekdays[weekday]?.label}
              </KitText>
            }
            text="Day"
            textType="text10"
          />
        )}
      </PickerField>
      <Divider isInset />
      <Cell
        accessibilityLabel={`Time: ${range}`}
        activeType="opacity"
        aria-expanded={isOpen}
        onPress={toggle}
        rightContent={
          <KitText
            color={end > start ? Color.secondaryText : Color.errorText}
            textDecorationLine={end > start ? undefined : 'line-through'}
            type="text10"
          >
            {range}
          </KitText>
        }
        size="md"
        text="Time"
        textType="text10"
      />
      {isOpen && (
        <>
          <Divider isInset />
          <TimeRangePicker
            endTime={end}
            onChangeEndTime={date => onChange({ ...time, end: move(date) })}
            onChangeStartTime={date => onChange({ ...time, start: move(date) })}
            startTime={start}
          />
        </>
      )}
      <Box borderTop={!isOpen} height={64} padding>
        <Button
          color="secondary"
          fullWidth
          onPress={() => onDelete(time)}
          size="sm"
          text="Delete"
          textColor={Color.errorText}
        />
      </Box>
    </Box>
  );
}
