// When an event takes place, in the clock times of the campus.
import { churchMetaSelectors } from '@/hmt/core/records/churchMeta';
import { useModuleSelector } from '@/hmt/core/store/context';
import { getDay, timezoneWrapper, toPickerTime, withDay, withTime } from '@/hmt/events/form/clockTimes';
import { useEventField } from '@/hmt/events/form/eventFields';
import { DateField, type DateFieldProps } from '@/hmt/kit/dates/DateField';
import { Box } from '@/hmt/kit/primitives/Box';
import { Collapsible } from '@/hmt/kit/primitives/Collapsible';
import { getErrorProps, onFormValueChange } from '@/lib/forms/hooks';
import { FormCheckbox, LabelTooltip } from './fieldControls';

export function EventTimeField() {
  const start = useEventField('start');
  const { value: isAllDay } = useEventField('allDay');
  return (
    <Box>
      <DateField
        isRequired
        label="Date"
        onChange={day => void onFormValueChange(start, withDay(start.value, day as string))}
        value={getDay(start.value)}
        variant="box"
      />
      <Collapsible isVisible={!isAllDay}>
        <Box horizontal paddingTop="lg" style={row}>
          <TimeField label="Start Time" labelRightContent={<TimezoneHelp />} name="start" />
          <TimeField label="End Time" name="end" />
        </Box>
      </Collapsible>
      <FormCheckbox label="All day event" minHeight={44} marginTop name="allDay" />
    </Box>
  );
}

const row = { gap: 16 };

type TimeFieldProps = Pick<DateFieldProps, 'label' | 'labelRightContent'> & { name: 'start' | 'end' };

function TimeField({ name, ...input }: TimeFieldProps) {
  const field = useEventField(name);
  return (
    <Box flex>
      <DateField
        {...input}
        {...getErrorProps(field)}
        minuteInterval={15}
        mode="time"
        onChange={time => void onFormValueChange(field, withTime(field.value, time as string))}
        value={toPickerTime(field.value)}
        variant="box"
      />
    </Box>
  );
}

/** Names the campus's time zone, if the phone's clock shows another time. */
function TimezoneHelp() {
  const { value: start } = useEventField('start');
  const { value: groupId } = useEventField('groupId');
  const campus = useModuleSelector(churchMetaSelectors.groupCampusSelector(groupId));
  const { hasIntlSupport, getTimezoneOffset, format } = timezoneWrapper;
  if (!campus || !hasIntlSupport || getTimezoneOffset(start, campus.timezone) === 0) return null;
  const zone = format(start, 'zzz', campus.timezone);
  return (
    <LabelTooltip
      content={`This event time is being displayed in ${zone} to match the timezone of ${campus.name}.`}
      title="Event Time"
    />
  );
}
