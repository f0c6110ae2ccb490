// Whether people can check in to an event, and how.
import { CheckinCheckinType, CheckinLabelType } from '@/hmt/core/apiTypes/checkin';
import {
  CheckinLabelTypes,
  CheckinTypes,
  EVENT_ANNOUNCEMENT_CHARACTER_LIMIT,
  useEventField,
} from '@/hmt/events/form/eventFields';
import { SwitchCell } from '@/hmt/kit/controls/SwitchCell';
import { FormHtmlInput } from '@/hmt/kit/forms/FormHtmlInput';
import { FormPickerField } from '@/hmt/kit/forms/FormPickerField';
import { FormTextInput } from '@/hmt/kit/forms/FormTextInput';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { Box } from '@/hmt/kit/primitives/Box';
import { Collapsible } from '@/hmt/kit/primitives/Collapsible';
import { onFormValueChange } from '@/lib/forms/hooks';
import { useMount } from '@/lib/hooks/useMount';
import { useGroupAttendanceGroupings } from './AttendanceGroupings';
import { EventFormRadioList, EventFormSwitchCell } from './fieldControls';
import { ManageEventFormLayout } from './ManageEventFormLayout';
import { CheckinAnnouncementTooltip } from './routes';
import { useAlertOnBack } from './useAlertOnBack';

const { None, Basic, Precheck, Instant } = CheckinCheckinType;

const withHelp = <Id extends string>(id: Id, label: string, content: string) => ({
  id,
  label,
  tooltip: { title: label, content },
});

const types = [
  withHelp(Basic, CheckinTypes.BasicTitle, CheckinTypes.BasicTooltipContent),
  withHelp(Precheck, CheckinTypes.PrecheckTitle, CheckinTypes.PrecheckTooltipContent),
  withHelp(Instant, CheckinTypes.InstantTitle, CheckinTypes.InstantTooltipContent),
];

const labelTypes = [
  { id: '', label: CheckinLabelTypes.Default },
  { id: CheckinLabelType.Name, label: CheckinLabelTypes.Name },
  { id: CheckinLabelType.Secure, label: CheckinLabelTypes.Secure },
  { id: CheckinLabelType.None, label: CheckinLabelTypes.None },
];

const labelQuantities = [1, 2].map(id => ({ id, label: String(id) }));

export function ManageEventCheckinScreen() {
  const type = useEventField('checkinType');
  const { items } = useGroupAttendanceGroupings();
  const onBack = useAlertOnBack(['groupingId', 'checkinAnnouncementTitle', 'checkinAnnouncementBody']);
  useMount(() => {
    if (type.value === None && !type.touched) void type.setValue(Basic);
  });
  const isOn = type.value !== None;
  return (
    <ManageEventFormLayout header={<ScreenHeader onBack={onBack} title="Enable Check-In" />}>
      <SwitchCell
        hideBorder
        on={isOn}
        onChange={on => void onFormValueChange(type, on ? Basic : None)}
        paddingHorizontal={false}
        size="sm"
        text="Enable Check-In"
      />
      <Collapsible isVisible={isOn} style={spaced}>
        <CheckinTypeField />
        <FormPickerField
          isRequired
          items={items}
          label="Attendance Grouping"
          name="groupingId"
          requireSelection
          variant="box"
        />
        <FormTextInput
          label="Room Name"
          maxLength={15}
          name="roomDescription"
          placeholder="Enter Room Name"
          variant="box"
        />
        <FormTextInput
          keyboardType="number-pad"
          label="Attendee Limit"
          name="attendMaxQuantity"
          placeholder="Enter Attendee Limit"
          variant="box"
        />
        <FormTextInput
          keyboardType="number-pad"
          label="Children per Adult"
          name="roomRatio"
          placeholder="Enter Children per Adult"
          variant="box"
        />
        <CheckinLabelFields />
        <CheckinAnnouncementFields />
      </Collapsible>
    </ManageEventFormLayout>
  );
}

const spaced = { gap: 24 };

const CheckinTypeField = () => <EventFormRadioList name="checkinType" options={types} />;

function CheckinLabelFields() {
  const { value: type } = useEventField('checkinType');
  const { value: labelType } = useEventField('checkinLabelType');
  if (type !== Basic && type !== Precheck) return null;
  const hasQuantity = labelType === CheckinLabelType.Name || labelType === CheckinLabelType.Secure;
  return (
    <>
      <FormPickerField
        items={labelTypes}
        label="Label Type"
        name="checkinLabelType"
        requireSelection
        variant="box"
      />
      {hasQuantity && (
        <FormPickerField
          items={labelQuantities}
          label="Label Quantity"
          name="checkinLabelQuantity"
          requireSelection
          variant="box"
        />
      )}
    </>
  );
}

const announcementHelp = { ...CheckinAnnouncementTooltip, diameter: 14 };

function CheckinAnnouncementFields() {
  const { value: isOpen } = useEventField('checkinAnnouncementOpen');
  return (
    <Box>
      <EventFormSwitchCell
        hideBorder
        name="checkinAnnouncementOpen"
        paddingHorizontal={false}
        text="Check-In Announcement"
        tooltip={announcementHelp}
      />
      <Collapsible isVisible={isOpen} paddingTop style={spaced}>
        <FormTextInput
          label="Title"
          name="checkinAnnouncementTitle"
          placeholder="Enter Title"
          variant="box"
        />
        <FormHtmlInput
          alwaysShowToolbar
          label="Body"
          maxCharacterCount={EVENT_ANNOUNCEMENT_CHARACTER_LIMIT}
          name="checkinAnnouncementBody"
          placeholder="Enter Body"
          variant="box"
        />
      </Collapsible>
    </Box>
  );
}
