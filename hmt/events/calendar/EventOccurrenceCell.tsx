import { useModuleSelector } from '@/hmt/core/store/context';
import { eventOccurrenceModule } from '@/hmt/events/model/eventOccurrenceModule';
import { GroupRoute } from '@/hmt/groups/routes';
import { EventCell } from '@/hmt/kit/details/EventCell';
import { OWN_OFFSET } from '@/hmt/kit/format/dates';
import { useRoute } from '@/hmt/kit/navigation/useRoute';

interface Props {
  /** The occurrence's id. */
  id: string;
  disablePress?: boolean;
}

/** A date of an event. A press opens the event as it is then. */
export function EventOccurrenceCell({ id, disablePress = false }: Props) {
  const stored = useModuleSelector(eventOccurrenceModule.entitySelector(id));
  const { eventId, occurrence } = stored ?? {};
  const open = useRoute(GroupRoute.GroupEvent, { eventId, occurrence });
  if (!stored) return null;
  const { start, end, event } = stored;
  return (
    <EventCell
      end={end}
      name={event.name}
      onPress={disablePress ? undefined : open}
      start={start}
      zone={OWN_OFFSET}
    />
  );
}
