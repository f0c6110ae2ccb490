import type {
  InvitationsContent,
  InvitationsReply,
  SearchActionReply,
  SearchInvitationsContent,
} from '@/hmt/core/apiTypes/eventRecords';
import { EventAttendeeStatus } from '@/hmt/core/apiTypes/events';
import { getGroupEventIndividualFilters } from '@/hmt/core/records/search';
import { showErrorNotification, showSuccessNotification } from '@/hmt/core/store/notification';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { eventModule } from '@/hmt/events/model/eventModule';
import { eventGuestSelectors } from './eventGuestsSlice';

/** Invites whoever is chosen, and tells the user how it went. Resolves to whether it succeeded. */
export const inviteEventGuests =
  (eventId: number, groupId: number, message?: string): ModuleThunk<Promise<boolean>> =>
  async (dispatch, getState, api) => {
    const status = EventAttendeeStatus.NotResponded;
    const fail = () => {
      dispatch(showErrorNotification, 'There was an error inviting the guests');
      return false;
    };
    if (eventGuestSelectors.allSelected(getState())) {
      const data: SearchInvitationsContent = {
        actionArgs: { eventIds: [eventId], status },
        filters: getGroupEventIndividualFilters({ eventId, groupId }),
        message,
      };
      const reply = await api.post<SearchActionReply>('search/individuals/actions/add_to_event', { data });
      if (reply.error || !reply.data) return fail();
      dispatch(showSuccessNotification, reply.data.resultMessage);
      return true;
    }
    const individualIds = eventGuestSelectors.selectedIndividualIds(getState());
    const data: InvitationsContent = { individualIds, status, message };
    const reply = await api.post<InvitationsReply>(`individuals/events/${eventId}`, { data });
    if (reply.error || !reply.data) return fail();
    const name = eventModule.entitySelector(eventId)(getState())?.name;
    dispatch(showSuccessNotification, `Added ${reply.data.assignmentsCount} people to ${name}`);
    return true;
  };
