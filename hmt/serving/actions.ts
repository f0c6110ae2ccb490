// Answers to assignments and requests, and the loading of the family's lists. None of these thunks rejects.
import { servingAnalytics } from '@/hmt/core/analytics';
import { type ApiResult, RequestError } from '@/hmt/core/api/types';
import { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type {
  FamilyAssignmentsAnswer,
  ReplacementRequestContent,
  SwapRequestContent,
} from '@/hmt/core/apiTypes/servingRecords';
import { showSuccessNotification } from '@/hmt/core/store/notification';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { formatISO8601DateTime, getStartOfCurrentDayIso, toDateTime } from '@/hmt/kit/format/dates';
import { loadFamilyLists, loadFamilyParams } from './model/familyLists';
import { servingAssignmentModule } from './model/servingAssignmentModule';
import { servingBlockoutDatesModule } from './model/servingBlockoutDatesModule';

/** Where an answer was given: on a screen with buttons, or by swiping a row. */
export type AnswerSource = 'details' | 'swipe';

/** Resolves to the reply, whose error has the server's reason if somebody else was faster. */
type Outcome = ModuleThunk<Promise<ApiResult>>;

const { getFamilyAssignments, getFamilyCalendarAssignments, updateAssignmentStatus, entitySelector } =
  servingAssignmentModule;
const { getFamilyBlockoutDates, getFamilyCalendarBlockoutDates } = servingBlockoutDatesModule;

/** Loads what comes from today on, and resolves to whether that succeeded. Page 1 shows the lists as being refreshed. */
export const getFamilyAssignmentsAndBlockouts =
  (page?: number): ModuleThunk<Promise<boolean>> =>
  dispatch =>
    dispatch(loadFamilyLists<{ startDate: string }>, [getFamilyAssignments, getFamilyBlockoutDates], {
      startDate: getStartOfCurrentDayIso(),
      page,
    });

/**
 * Loads the month of the date, and a week more at both ends: the week view shows all of its first and last week, which may
 * begin and end earlier or later at the church than here. Resolves to whether that succeeded. Page 1 shows the lists as
 * being refreshed.
 */
export const getFamilyAssignmentsAndBlockoutsCalendar =
  (date: Date | string, page?: number): ModuleThunk<Promise<boolean>> =>
  dispatch => {
    const day = toDateTime(date);
    return dispatch(
      loadFamilyLists<{ startDate: string; endDate: string }>,
      [getFamilyCalendarAssignments, getFamilyCalendarBlockoutDates],
      {
        startDate: formatISO8601DateTime(day.startOf('month').minus({ weeks: 1 }).toJSDate()),
        endDate: formatISO8601DateTime(day.endOf('month').plus({ weeks: 1 }).toJSDate()),
        page,
      },
    );
  };

/** Accepts what is pending for the members whom the filter shows. */
export const acceptAllAssignments = (): Outcome => async (dispatch, _, api) => {
  const family = await dispatch(loadFamilyParams);
  if (!family?.familyId) return { error: new RequestError('The family isn’t loaded') };
  const { familyId, excludedIndividualIds } = family;
  servingAnalytics.sendEvent('AllAssignmentsAccepted', familyId);
  const data: FamilyAssignmentsAnswer = { status: AssignmentStatus.Accepted, excludedIndividualIds };
  const result = await api.put(`scheduling/families/${familyId}/assignments`, { data });
  await dispatch(getFamilyAssignmentsAndBlockouts);
  return result;
};

/** Answering a request once more would be refused. */
export const MAY_BE_ANSWERED = 'Your answer may have been sent.';

export const acceptSwap =
  (swapId: number, source: AnswerSource = 'details'): Outcome =>
  async (_dispatch, _getState, api) => {
    const result = await api.post(`scheduling/assignment_swaps/${swapId}/accept`);
    servingAnalytics.sendEvent('SwapRequestAccepted', swapId, { State: source });
    return result;
  };

export const declineSwap =
  (swapId: number, source: AnswerSource = 'details'): Outcome =>
  async (_dispatch, _getState, api) => {
    const result = await api.delete(`scheduling/assignment_swaps/${swapId}`);
    servingAnalytics.sendEvent('SwapRequestDeclined', swapId, { State: source });
    return result;
  };

const answerReplacement =
  (status: 'ACCEPTED' | 'DECLINED', eventName: string) =>
  (replacementId: number, source: AnswerSource = 'details'): Outcome =>
  (_dispatch, _getState, api) => {
    servingAnalytics.sendEvent(eventName, replacementId, { State: source });
    return api.put(`scheduling/replacements/${replacementId}`, { data: { status } });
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
    if (!assignment) return { error: new RequestError('The assignment isn’t loaded') };
    const { id, assignmentSwapId, replacementId } = assignment;
    if (assignmentSwapId) return dispatch(answerSwap, assignmentSwapId, source);
    if (replacementId) return dispatch(answerReplacement, replacementId, source);
    servingAnalytics.sendEvent(eventName, id, { State: source });
    return dispatch(updateAssignmentStatus.execute, { assignmentId: id, status, reason });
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
    const result = await dispatch(answerAssignment, answer, assignmentId, source);
    if (!result.error && refetch) void dispatch(getFamilyAssignmentsAndBlockouts);
    return result;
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
    const result = await dispatch(answerAssignment, answer, assignmentId, source, reason);
    if (!result.error && refetch) void dispatch(getFamilyAssignmentsAndBlockouts);
    return result;
  };

/** Offers an assignment in exchange for one of others'. */
export const createSwap =
  (assignmentId: string, assignmentIds: number[], message: string): Outcome =>
  async (dispatch, _, api) => {
    const data: SwapRequestContent = { assignmentIds, message };
    const result = await api.post(`scheduling/assignments/${assignmentId}/assignment_swaps`, { data });
    if (result.error) return result;
    dispatch(showSuccessNotification, 'Swap Request Sent');
    const metrics = { ContentLength: assignmentIds.length };
    servingAnalytics.sendEvent('ServingSwapRequestSent', assignmentId, undefined, metrics);
    return result;
  };

/** Asks people to take over an assignment. */
export const createReplacement =
  (assignmentId: string, individualIds: number[], message: string): Outcome =>
  async (dispatch, _, api) => {
    const data: ReplacementRequestContent = { individualIds, message };
    const result = await api.post(`scheduling/assignments/${assignmentId}/replacements`, { data });
    if (result.error) return result;
    dispatch(showSuccessNotification, 'Replacement Request Sent');
    const metrics = { ContentLength: individualIds.length };
    servingAnalytics.sendEvent('ReplacementRequestSent', assignmentId, undefined, metrics);
    return result;
  };
