// What a pre-check sends, and where its answer leads.
import type { PrecheckContent, PrecheckResult } from '@/hmt/core/apiTypes/checkinRecords';
import {
  hasCheckin,
  individualAssignementShouldPrintCheckinLabel,
  parseIndividualEventId,
} from './checkinIndividualEventModule';
import { CheckinRoute } from './routes';
import { dropArrivals, listEvents, type SelectedEvents } from './selectedEvents';

/** The family's whole state at the campus: whoever is missing loses their place. */
export const listPrechecks = (selected: SelectedEvents): PrecheckContent['precheck'] =>
  listEvents(dropArrivals(selected)).map(({ id }) => {
    const { individualId, eventId, assignmentId } = parseIndividualEventId(id);
    return {
      individualId: individualId ?? '',
      ...(eventId ? { eventId } : { assignmentId: assignmentId ?? '' }),
    };
  });

/** The barcode if the family has to pass a check-in station, and the family if there is something left to choose. */
export function findNextScreen(results: readonly PrecheckResult[]) {
  if (results.length === 0 || results.some(({ errors }) => errors?.length)) return CheckinRoute.FamilyMembers;
  const hasToCollect = results.some(
    result => individualAssignementShouldPrintCheckinLabel(result) || hasCheckin(result, 'prechecked'),
  );
  return hasToCollect ? CheckinRoute.PrecheckSuccess : CheckinRoute.CheckinSuccess;
}
