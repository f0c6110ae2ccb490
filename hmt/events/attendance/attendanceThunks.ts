// Loads an occurrence's attendance into the form, and saves it. The ids are those of the summaries.
import type { ApiResult } from '@/hmt/core/api/types';
import type { AttendanceContent } from '@/hmt/core/apiTypes/attendanceRecords';
import { EventAttendanceRecipient, EventAttendanceStatus } from '@/hmt/core/apiTypes/events';
import { getAllModulePages, MAX_ENTRIES } from '@/hmt/core/entities/getAllModulePages';
import { splitRelationalId } from '@/hmt/core/entities/relationalId';
import { ApiStatus } from '@/hmt/core/entities/status';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { convertToInt } from '@/lib/convertToInt';
import { newUuid } from '@/platform/uuid';
import { attendanceIndividualModule } from './attendanceIndividualModule';
import { attendanceModule, type OccurrenceParams } from './attendanceModule';
import {
  type AttendanceState,
  attendanceActions,
  attendanceSelectors,
  initialAttendanceState,
  selectPeople,
} from './attendanceSlice';

const { getAttendance, getAttendanceCandidates, updateAttendance } = attendanceIndividualModule;

export function splitSummaryId(id: string): OccurrenceParams {
  const [eventId, occurrence = ''] = splitRelationalId(id);
  return { eventId: convertToInt(eventId, 0), occurrence };
}

/** Selects whoever was recorded before, unless the form has closed meanwhile. */
export const loadAttendees =
  (id: string): ModuleThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { formId } = attendanceSelectors.get(getState());
    const merge = (values: Partial<AttendanceState>) => {
      const current = attendanceSelectors.get(getState());
      if (current.formId !== formId) return;
      dispatch(attendanceActions.mergeValues({ dirty: current.dirty, ...values }));
    };

    merge({ attendees: 'loading' });
    const params = splitSummaryId(id);
    const { data, error } = await dispatch(() => getAllModulePages(getAttendance, params));
    const { total } = getAttendance.metaSelector(params)(getState()).paging;
    if (error || !data) merge({ attendees: 'failed' });
    else if (total > MAX_ENTRIES) merge({ attendees: 'tooMany' });
    else merge({ attendees: 'loaded', individualIds: selectPeople(data) });
  };

/** Starts the form with what the summary in the store holds. */
export const initializeAttendance =
  (id: string): ModuleThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const summary = attendanceModule.entitySelector(id)(getState());
    const formId = newUuid();
    if (!summary || summary.status === EventAttendanceStatus.NotReported) {
      dispatch(attendanceActions.initialize({ ...initialAttendanceState, formId }));
      return;
    }
    dispatch(
      attendanceActions.initialize({
        ...initialAttendanceState,
        formId,
        status: summary.status,
        visitors: convertToInt(summary.visitors, 0),
        notes: summary.notes ?? '',
        prayerRequests: summary.prayerRequests ?? '',
        emailTo: summary.emailTo ?? EventAttendanceRecipient.None,
      }),
    );
    await dispatch(loadAttendees, id);
  };

/** The first page, which tells how many there are. */
export const fetchInitialCandidates =
  (id: string): ModuleThunk<void> =>
  dispatch => {
    void dispatch(getAttendanceCandidates.execute, splitSummaryId(id));
  };

export const fetchAllCandidates =
  (id: string): ModuleThunk<Promise<ApiResult<{ individualId: number }[]>>> =>
  async (dispatch, getState) => {
    const params = splitSummaryId(id);
    const { status, items, paging } = getAttendanceCandidates.metaSelector(params)(getState());
    // While all pages are loading, the last one may be there before the others.
    const isComplete = paging.page > 0 && paging.page === paging.totalPages && items.length >= paging.total;
    if (isComplete && status === ApiStatus.Success) {
      return { data: getAttendanceCandidates.itemsSelector(params)(getState()) };
    }
    return dispatch(() => getAllModulePages(getAttendanceCandidates, params));
  };

/** Selects exactly the candidates, or nobody if they are. Resolves to whether they could be loaded. */
export const toggleSelectAllCandidates =
  (id: string): ModuleThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { eventId, occurrence } = splitSummaryId(id);
    if (attendanceSelectors.areAllSelected(eventId, occurrence)(getState())) {
      dispatch(attendanceActions.mergeValues({ individualIds: {} }));
      return true;
    }
    const { formId } = attendanceSelectors.get(getState());
    const { data } = await dispatch(fetchAllCandidates, id);
    if (!data) return false;
    if (attendanceSelectors.get(getState()).formId === formId) {
      dispatch(attendanceActions.mergeValues({ individualIds: selectPeople(data) }));
    }
    return true;
  };

/** First the people, then the rest. Stops at the first failure, and resolves to whether all was saved. */
export const saveAttendance =
  (id: string): ModuleThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const occurrence = splitSummaryId(id);
    const { status, visitors, notes, prayerRequests, emailTo, attendees } = attendanceSelectors.get(
      getState(),
    );
    const hasMet = status !== EventAttendanceStatus.DidNotMeet;
    // The server would forget whoever was recorded, but isn't in the new list.
    if (attendees === 'loaded') {
      const individualIds = hasMet ? attendanceSelectors.selectedIndividualIds(getState()) : [];
      const { error } = await dispatch(updateAttendance.execute, { ...occurrence, individualIds });
      if (error) return false;
    }
    const attendanceSummary = { status, visitors, notes, prayerRequests, emailTo } as AttendanceContent;
    const { error } = await dispatch(attendanceModule.updateSummary.execute, {
      ...occurrence,
      attendanceSummary,
    });
    return !error;
  };
