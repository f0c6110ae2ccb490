import type { ApiResult } from '@/hmt/core/api/types';
import type {
  InvitationsContent,
  InvitationsReply,
  SearchActionReply,
  SearchInvitationsContent,
} from '@/hmt/core/apiTypes/eventRecords';
import { EventAttendeeStatus } from '@/hmt/core/apiTypes/events';
import { getGroupEventIndividualFilters } from '@/hmt/core/records/search';
import { showSuccessNotification } from '@/hmt/core/store/notification';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { eventModule } from '@/hmt/events/model/eventModule';
import { eventGuestSelectors } from './eventGuestsSlice';

/** Invites whoever is chosen, and tells the user if it succeeded. */
export const inviteEventGuests =
  (eventId: number, groupId: number, message?: string): ModuleThunk<Promise<Pick<ApiResult, 'error'>>> =>
  async (dispatch, getState, api) => {
    const status = EventAttendeeStatus.NotResponded;
    if (eventGuestSelectors.allSelected(getState())) {
      const data: SearchInvitationsContent = {
        actionArgs: { eventIds: [eventId], status },
        filters: getGroupEventIndividualFilters({ eventId, groupId }),
        message,
      };
      const reply = await api.post<SearchActionReply>('search/individuals/actions/add_to_event', { data });
      if (reply.data && !reply.error) dispatch(showSuccessNotification, reply.data.resultMessage);
      return reply;
    }
    const individualIds = eventGuestSelectors.selectedIndividualIds(getState());
    const data: InvitationsContent = { individualIds, status, message };
    const reply = await api.post<InvitationsReply>(`individuals/events/${eventId}`, { data });
    if (reply.error || !reply.data) return reply;
    const name = eventModule.entitySelector(eventId)(getState())?.name;
    dispatch(showSuccessNotification, `Added ${reply.data.assignmentsCount ?? 0} people to ${name}`);
    return reply;
  };
