// What is ticked while somebody's choices are open.
import type { UnknownAction } from '@reduxjs/toolkit';
import { useCallback, useMemo, useState } from 'react';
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

/** The person's stored selection, with what is ticked on top of it, so that a reload undoes nothing. */
export function useSelectedEventsState(individualId: number) {
  const stored = useModuleSelector(checkinSelectedEventsSelectors.getSelectedEvents(individualId));
  const [changes, setChanges] = useState<UnknownAction[]>([]);
  const { toggleModal, checkinAnnouncementModal } = useShowCheckinAnnouncement();
  const selectedIndividualEvents = useMemo(
    () => changes.reduce(selectedEventsReducer, { [individualId]: stored })[individualId] ?? none,
    [changes, individualId, stored],
  );
  return {
    selectedIndividualEvents,
    checkinAnnouncementModal,
    resetSelectedEvents: () => setChanges([]),
    onEventSelected: useCallback(
      (choice: CheckinIndividualEvent, select: boolean) => {
        const action = select ? selectEvent(individualId, choice) : deselectEvent(individualId, choice.id);
        setChanges(others => [...others, action]);
        if (select) toggleModal(choice);
      },
      [individualId, toggleModal],
    ),
    getIsSelected: useCallback((id: string) => id in selectedIndividualEvents, [selectedIndividualEvents]),
  };
}
