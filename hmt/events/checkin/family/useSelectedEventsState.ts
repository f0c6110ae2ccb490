// What is ticked while somebody's choices are open.
import { useCallback, useState } from 'react';
import type { CheckinIndividualEvent } from '@/hmt/core/apiTypes/checkinRecords';
import { useModuleSelector } from '@/hmt/core/store/context';
import {
  checkinSelectedEventsActions,
  checkinSelectedEventsSelectors,
  type IndividualEvents,
  selectedEventsReducer,
} from '@/hmt/events/checkin/selectedEvents';
import { useShowCheckinAnnouncement } from './CheckinAnnouncementModal';

const { selectEvent, deselectEvent } = checkinSelectedEventsActions;
const none: IndividualEvents = {};

/** The person's stored selection, until something is ticked. From then on it is a copy, which no reload undoes. */
export function useSelectedEventsState(individualId: number) {
  const stored = useModuleSelector(checkinSelectedEventsSelectors.getSelectedEvents(individualId));
  const [changed, setChanged] = useState<IndividualEvents | null>(null);
  const { toggleModal, checkinAnnouncementModal } = useShowCheckinAnnouncement();
  const selectedIndividualEvents = changed ?? stored;
  return {
    selectedIndividualEvents,
    checkinAnnouncementModal,
    resetSelectedEvents: () => setChanged(null),
    onEventSelected: useCallback(
      (choice: CheckinIndividualEvent, select: boolean) => {
        const action = select ? selectEvent(individualId, choice) : deselectEvent(individualId, choice.id);
        setChanged(
          current =>
            selectedEventsReducer({ [individualId]: current ?? stored }, action)[individualId] ?? none,
        );
        if (select) toggleModal(choice);
      },
      [individualId, stored, toggleModal],
    ),
    getIsSelected: useCallback((id: string) => id in selectedIndividualEvents, [selectedIndividualEvents]),
  };
}
