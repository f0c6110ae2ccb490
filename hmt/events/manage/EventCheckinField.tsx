import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { Color } from '@/hmt/core/host/colors';
import { churchMetaSelectors } from '@/hmt/core/records/churchMeta';
import { useModuleSelector } from '@/hmt/core/store/context';
import { useErrorNotification } from '@/hmt/core/store/notification';
import { useEventField } from '@/hmt/events/form/eventFields';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { useGroupAttendanceGroupings } from './AttendanceGroupings';
import { LabelTooltip, LinkField } from './fieldControls';
import { useSelectedEventGroup } from './GroupCell';
import { ManageEventRoute } from './routes';

interface Block {
  title: string;
  content: string;
}

/** Why the event can't have check-in. */
function useCheckinBlock(): Block | undefined {
  const { value: isAllDay } = useEventField('allDay');
  const group = useSelectedEventGroup();
  const { items, isLoading, hasFailed } = useGroupAttendanceGroupings();
  if (isAllDay) {
    return { title: 'All Day Events', content: 'Check-in cannot be used with an all day event.' };
  }
  const isWithout = items.length === 0 && !isLoading && !hasFailed;
  if (!isWithout || checkEntityAction(group, 'canEditGroup')) return undefined;
  return {
    title: 'Attendance Grouping Needed',
    content: `Check-In requires that an event have an attendance grouping, but ${group?.name} has no enabled attendance groupings. You do not have permission to enable an attendance grouping for the group you have chosen. Please contact your administrator to add an attendance grouping to this group.`,
  };
}

const fields = [
  'groupingId',
  'attendMaxQuantity',
  'roomRatio',
  'roomDescription',
  'checkinLabelType',
  'checkinLabelQuantity',
  'checkinAnnouncementTitle',
  'checkinAnnouncementBody',
] as const;

/** Only for a group whose campus has check-in. */
export function EventCheckinField() {
  const group = useSelectedEventGroup();
  const hasCheckin = useModuleSelector(churchMetaSelectors.canCheckinSelector(group?.campusId ?? 0));
  const { value: checkinType } = useEventField('checkinType');
  const { items, isLoading, hasFailed, fetch } = useGroupAttendanceGroupings();
  const block = useCheckinBlock();
  const showError = useErrorNotification();
  const openSettings = useRoute(ManageEventRoute.ManageEventCheckin);
  const openGroupings = useRoute(ManageEventRoute.ManageEventAddAttendanceGroupings);
  if (!hasCheckin) return null;

  const open = () => {
    if (hasFailed) {
      showError("The group's attendance groupings could not be loaded. Please try again.");
      fetch();
    } else void (items.length > 0 ? openSettings() : openGroupings());
  };
  return (
    <LinkField
      disabled={isLoading || block !== undefined}
      label="Check-In"
      labelRightContent={block && <LabelTooltip {...block} fill={Color.errorText} name="Warning" />}
      names={fields}
      onPress={open}
      text={checkinType === 'NONE' ? 'Enable Check-In (optional)' : 'Check-In Enabled'}
    />
  );
}
