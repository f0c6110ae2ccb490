// What is ticked while somebody's choices are open.
import { useCallback } from 'react';
import type { CheckinIndividualEvent } from '@/hmt/core/apiTypes/checkinRecords';
import { useModuleSelector } from '@/hmt/core/store/context';
import {
  checkinSelectedEventsActions,
  checkinSelectedEventsSelectors,
  type IndividualEvents,
  selectedEventsReducer,
} from '@/hmt/events/checkin/selectedEvents';
import { useSyncedState } from '@/lib/hooks/useSyncedState';
import { useShowCheckinAnnouncement } from './CheckinAnnouncementModal';

const { selectEvent, deselectEvent } = checkinSelectedEventsActions;
const none: IndividualEvents = {};

/** A copy of the selections, which starts again whenever the stored ones change. */
export function useSelectedEventsState(individualId: number) {
  const stored = useModuleSelector(checkinSelectedEventsSelectors.getAllSelectedEvents());
  const [working, setWorking] = useSyncedState(stored);
  const { toggleModal, checkinAnnouncementModal } = useShowCheckinAnnouncement();
  const selectedIndividualEvents = working[individualId] ?? none;
  return {
    selectedIndividualEvents,
    checkinAnnouncementModal,
    resetSelectedEvents: () => setWorking(stored),
    onEventSelected: useCallback(
      (choice: CheckinIndividualEvent, select: boolean) => {
        const action = select ? selectEvent(individualId, choice) : deselectEvent(individualId, choice.id);
        setWorking(current => selectedEventsReducer(current, action));
        if (select) toggleModal(choice);
      },
      [individualId, setWorking, toggleModal],
    ),
    getIsSelected: useCallback((id: string) => id in selectedIndividualEvents, [selectedIndividualEvents]),
  };
}
