import type { GroupEvent } from '@/hmt/core/apiTypes/eventRecords';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useResetCalendarEvents } from '@/hmt/events/model/eventOccurrenceModule';
import { GroupRoute } from '@/hmt/groups/routes';
import { HeaderIcon } from '@/hmt/kit/header/HeaderIcon';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useLeaveWhenDone } from '@/hmt/kit/navigation/hooks';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { ActionSheetButton } from '@/hmt/kit/photos/ActionSheetButton';
import { deleteEvent } from './deleteEvent';

interface Props {
  event: Pick<GroupEvent, 'id' | 'recurs' | 'guestCounts' | 'attendance' | 'group'>;
  occurrence: string;
}

/** What those who manage an event can do with it. */
export function EventMenu({ event, occurrence }: Props) {
  const { id: eventId, recurs, group } = event;
  const leave = useLeaveWhenDone();
  const edit = useRoute(GroupRoute.ManageEvent, { eventId, occurrence });
  const resetCalendar = useResetCalendarEvents(group.id);
  const [submitDeletion] = useSubmit(useBoundAction(deleteEvent), {
    onSuccess(result) {
      if (!result) return;
      resetCalendar();
      leave();
    },
  });
  const items = [
    { text: 'Edit Event', onPress: () => void edit() },
    { text: 'Delete This Event', isDestructive: true, onPress: () => void submitDeletion(event, occurrence) },
    ...(recurs
      ? [{ text: 'Delete All Occurrences', isDestructive: true, onPress: () => void submitDeletion(event) }]
      : []),
  ];
  return (
    <ActionSheetButton accessibilityLabel="Manage event" items={items}>
      <HeaderIcon name="MoreVertical" />
    </ActionSheetButton>
  );
}
