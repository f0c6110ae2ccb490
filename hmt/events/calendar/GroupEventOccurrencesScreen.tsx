// The coming dates of a recurring event.
import { ApiStatus } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import { eventModule } from '@/hmt/events/model/eventModule';
import { formatRecurrence } from '@/hmt/events/model/recurrence';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { Cell } from '@/hmt/kit/cells/Cell';
import { FailureView } from '@/hmt/kit/gate/FailureView';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { SectionList } from '@/hmt/kit/lists/SectionList';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { EventOccurrenceCell } from './EventOccurrenceCell';
import { useCalendarList } from './useCalendarList';

const title = 'Occurrences';
const notPressable = { disablePress: true };

export function GroupEventOccurrencesScreen() {
  const eventId = useNavigationParam('eventId', 0);
  const event = useModuleSelector(eventModule.entitySelector(eventId));
  if (!event) return <UnloadedScreen status={ApiStatus.Loading} title={title} />;
  return (
    <>
      <ScreenHeader title={title} />
      <Occurrences
        eventId={eventId}
        rule={formatRecurrence(event.recurrence)}
        start={event.start.slice(0, 10)}
      />
    </>
  );
}

interface Props {
  eventId: number;
  /** In words. */
  rule: string;
  /** The first day. */
  start: string;
}

function Occurrences({ eventId, rule, start }: Props) {
  const { meta, sections, onEndReached, retry } = useCalendarList(eventId, true, start);
  return (
    <SectionList
      cellComponent={EventOccurrenceCell}
      cellProps={notPressable}
      disableRefresh
      meta={meta}
      onEndReached={onEndReached}
      renderEmpty={() => (meta.status === ApiStatus.Success ? <EmptyState title="No Occurrences" /> : null)}
      renderError={() => <FailureView onRetry={retry} />}
      renderHeader={
        rule ? <Cell leftIcon="RecurrencePattern" text={rule} textColor={Color.secondaryText} /> : null
      }
      sections={sections}
      variant="elevated"
    />
  );
}
