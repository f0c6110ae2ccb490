// Answers to assignments and requests, and the loading of the family's lists. None of these thunks rejects.
import { servingAnalytics } from '@/hmt/core/analytics';
import { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type {
  FamilyAssignmentsAnswer,
  ReplacementRequestContent,
  SwapRequestContent,
} from '@/hmt/core/apiTypes/servingRecords';
import { showErrorNotification, showSuccessNotification } from '@/hmt/core/store/notification';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { formatISO8601DateTime, getStartOfCurrentDayIso, toDateTime } from '@/hmt/kit/format/dates';
import { loadFamilyLists, loadFamilyParams } from './model/familyLists';
import { servingAssignmentModule } from './model/servingAssignmentModule';
import { servingBlockoutDatesModule } from './model/servingBlockoutDatesModule';

/** Where an answer was given: on a screen with buttons, or by swiping a row. */
export type AnswerSource = 'details' | 'swipe';

/** Resolves to whether it succeeded, as do all others here. */
type Outcome = ModuleThunk<Promise<boolean>>;

const { getFamilyAssignments, getFamilyCalendarAssignments, updateAssignmentStatus, entitySelector } =
  servingAssignmentModule;
const { getFamilyBlockoutDates, getFamilyCalendarBlockoutDates } = servingBlockoutDatesModule;

/** Loads what comes from today on. Page 1 shows the lists as being refreshed. */
export const getFamilyAssignmentsAndBlockouts =
  (page?: number): Outcome =>
  dispatch =>
    dispatch(loadFamilyLists<{ startDate: string }>, [getFamilyAssignments, getFamilyBlockoutDates], {
      startDate: getStartOfCurrentDayIso(),
      page,
    });

/**
 * Loads the month of the date, and a day more at both ends: where the church is, the month may begin and end earlier or
 * later than here. Page 1 shows the lists as being refreshed.
 */
export const getFamilyAssignmentsAndBlockoutsCalendar =
  (date: Date | string, page?: number): Outcome =>
  dispatch => {
    const day = toDateTime(date);
    return dispatch(
      loadFamilyLists<{ startDate: string; endDate: string }>,
      [getFamilyCalendarAssignments, getFamilyCalendarBlockoutDates],
      {
        startDate: formatISO8601DateTime(day.startOf('month').minus({ days: 1 }).toJSDate()),
        endDate: formatISO8601DateTime(day.endOf('month').plus({ days: 1 }).toJSDate()),
        page,
      },
    );
  };

/** Accepts what is pending for the members whom the filter shows. */
export const acceptAllAssignments = (): Outcome => async (dispatch, _, api) => {
  const family = await dispatch(loadFamilyParams);
  let hasSucceeded = false;
  if (family?.familyId) {
    const { familyId, excludedIndividualIds } = family;
    servingAnalytics.sendEvent('AllAssignmentsAccepted', familyId);
    const data: FamilyAssignmentsAnswer = { status: AssignmentStatus.Accepted, excludedIndividualIds };
    const { error } = await api.put(`scheduling/families/${familyId}/assignments`, { data });
    hasSucceeded = !error;
  }
  await dispatch(getFamilyAssignmentsAndBlockouts);
  return hasSucceeded;
};

export const acceptSwap =
  (swapId: number, source: AnswerSource = 'details'): Outcome =>
  async (_dispatch, _getState, api) => {
    const { error } = await api.post(`scheduling/assignment_swaps/${swapId}/accept`);
    servingAnalytics.sendEvent('SwapRequestAccepted', swapId, { State: source });
    return !error;
  };

export const declineSwap =
  (swapId: number, source: AnswerSource = 'details'): Outcome =>
  async (_dispatch, _getState, api) => {
    const { error } = await api.delete(`scheduling/assignment_swaps/${swapId}`);
    servingAnalytics.sendEvent('SwapRequestDeclined', swapId, { State: source });
    return !error;
  };

const answerReplacement =
  (status: 'ACCEPTED' | 'DECLINED', eventName: string) =>
  (replacementId: number, source: AnswerSource = 'details'): Outcome =>
  async (_dispatch, _getState, api) => {
    servingAnalytics.sendEvent(eventName, replacementId, { State: source });
    const { error } = await api.put(`scheduling/replacements/${replacementId}`, { data: { status } });
    return !error;
  };

export const acceptReplacement = answerReplacement(AssignmentStatus.Accepted, 'ReplacementRequestAccepted');
export const declineReplacement = answerReplacement(AssignmentStatus.Declined, 'ReplacementRequestDeclined');

interface Answer {
  status: 'ACCEPTED' | 'DECLINED';
  eventName: string;
  answerSwap: typeof acceptSwap;
  answerReplacement: typeof acceptReplacement;
}

/** An assignment that is offered through a request is answered through that request. */
const answerAssignment =
  (
    { status, eventName, answerSwap, answerReplacement }: Answer,
    assignmentId: string,
    source: AnswerSource,
    reason?: string,
  ): Outcome =>
  async (dispatch, getState) => {
    const assignment = entitySelector(assignmentId)(getState());
    if (!assignment) return false;
    const { id, assignmentSwapId, replacementId } = assignment;
    if (assignmentSwapId) return dispatch(answerSwap, assignmentSwapId, source);
    if (replacementId) return dispatch(answerReplacement, replacementId, source);
    servingAnalytics.sendEvent(eventName, id, { State: source });
    const { error } = await dispatch(updateAssignmentStatus.execute, { assignmentId: id, status, reason });
    return !error;
  };

/** With `refetch` it also starts loading the lists of the Serve screen. */
export const acceptAssignment =
  (assignmentId: string, refetch = false, source: AnswerSource = 'details'): Outcome =>
  async dispatch => {
    const answer: Answer = {
      status: AssignmentStatus.Accepted,
      eventName: 'AssignmentAccepted',
      answerSwap: acceptSwap,
      answerReplacement: acceptReplacement,
    };
    const hasSucceeded = await dispatch(answerAssignment, answer, assignmentId, source);
    if (hasSucceeded && refetch) void dispatch(getFamilyAssignmentsAndBlockouts);
    return hasSucceeded;
  };

/** With `refetch` it also starts loading the lists of the Serve screen. */
export const declineAssignment =
  (assignmentId: string, reason?: string, refetch = false, source: AnswerSource = 'details'): Outcome =>
  async dispatch => {
    const answer: Answer = {
      status: AssignmentStatus.Declined,
      eventName: 'AssignmentDeclined',
      answerSwap: declineSwap,
      answerReplacement: declineReplacement,
    };
    const hasSucceeded = await dispatch(answerAssignment, answer, assignmentId, source, reason);
    if (hasSucceeded && refetch) void dispatch(getFamilyAssignmentsAndBlockouts);
    return hasSucceeded;
  };

/** Offers an assignment in exchange for one of others'. Tells the user how it went. */
export const createSwap =
  (assignmentId: string, assignmentIds: number[], message: string): Outcome =>
  async (dispatch, _, api) => {
    const data: SwapRequestContent = { assignmentIds, message };
    const { error } = await api.post(`scheduling/assignments/${assignmentId}/assignment_swaps`, { data });
    if (error) {
      dispatch(showErrorNotification, 'Failed to send swap request.');
      return false;
    }
    dispatch(showSuccessNotification, 'Swap Request Sent');
    const metrics = { ContentLength: assignmentIds.length };
    servingAnalytics.sendEvent('ServingSwapRequestSent', assignmentId, undefined, metrics);
    return true;
  };

/** Asks people to take over an assignment. Tells the user how it went. */
export const createReplacement =
  (assignmentId: string, individualIds: number[], message: string): Outcome =>
  async (dispatch, _, api) => {
    const data: ReplacementRequestContent = { individualIds, message };
    const { error } = await api.post(`scheduling/assignments/${assignmentId}/replacements`, { data });
    if (error) {
      dispatch(showErrorNotification, 'Failed to send replacement request.');
      return false;
    }
    dispatch(showSuccessNotification, 'Replacement Request Sent');
    const metrics = { ContentLength: individualIds.length };
    servingAnalytics.sendEvent('ReplacementRequestSent', assignmentId, undefined, metrics);
    return true;
  };
