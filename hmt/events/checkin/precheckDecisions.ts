// What a pre-check sends, and where its answer leads.
import type {
  CheckinIndividualEvent,
  PrecheckContent,
  PrecheckResult,
} from '@/hmt/core/apiTypes/checkinRecords';
import {
  hasCheckin,
  individualAssignementShouldPrintCheckinLabel,
  parseIndividualEventId,
} from './checkinIndividualEventModule';
import { CheckinRoute } from './routes';
import {
  checkinSelectedEventsActions,
  dropArrivals,
  type SelectedEvents,
  selectedEventsReducer,
} from './selectedEvents';

const { selectEvent } = checkinSelectedEventsActions;

interface Plan {
  selected: SelectedEvents;
  precheck: PrecheckContent['precheck'];
}

/**
 * The family's whole state at the campus: whoever is missing loses their place. So it takes in the pre-checks that the
 * user couldn't know of, since another phone has sent them or somebody's choices weren't loaded. The known ones may have
 * been unselected.
 */
export function planPrecheck(
  selectedByUser: SelectedEvents,
  known: readonly CheckinIndividualEvent[],
  current: readonly CheckinIndividualEvent[],
): Plan {
  const knownIds = new Set(known.map(({ id }) => id));
  const selected = current
    .filter(({ id }) => !knownIds.has(id))
    .reduce(
      (all, choice) => selectedEventsReducer(all, selectEvent(choice.individualId, choice)),
      selectedByUser,
    );
  const precheck = Object.values(dropArrivals(selected))
    .flatMap(events => Object.keys(events))
    .map(id => {
      const { individualId, eventId, assignmentId } = parseIndividualEventId(id);
      return {
        individualId: individualId ?? '',
        ...(eventId ? { eventId } : { assignmentId: assignmentId ?? '' }),
      };
    });
  return { selected, precheck };
}

/** The barcode if the family has to pass a check-in station, and the family if there is something left to choose. */
export function findNextScreen(results: readonly PrecheckResult[]) {
  if (results.length === 0 || results.some(({ errors }) => errors?.length)) return CheckinRoute.FamilyMembers;
  const hasToCollect = results.some(
    result => individualAssignementShouldPrintCheckinLabel(result) || hasCheckin(result, 'prechecked'),
  );
  return hasToCollect ? CheckinRoute.PrecheckSuccess : CheckinRoute.CheckinSuccess;
}
