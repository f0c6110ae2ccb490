// Lets the user tick what one person shall be checked in to.
import { useMemo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { checkinIndividualEventModule } from '@/hmt/events/checkin/checkinIndividualEventModule';
import { checkedInIndividualEventTimesSelector } from '@/hmt/events/checkin/familyEvents';
import { checkinSelectedEventsActions } from '@/hmt/events/checkin/selectedEvents';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { SectionList } from '@/hmt/kit/lists/SectionList';
import { Modal } from '@/hmt/kit/modal/Modal';
import { type OpenedModalProps, useModal } from '@/hmt/kit/modal/useModal';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { AlreadyCheckedInModal } from './AlreadyCheckedInModal';
import { CheckinIndividualEventCell } from './CheckinIndividualEventCell';
import { useCheckinEventsSections } from './checkinSections';
import { useSelectedEventsState } from './useSelectedEventsState';

const { metaSelector, itemsSelector } = checkinIndividualEventModule.getList;

interface Props extends OpenedModalProps {
  /** Missing before the first opening. */
  individualId?: number;
  /** Called once the new selection is stored. */
  onChange?: () => void;
}

export function CheckinEventChooserModal({ individualId = 0, isVisible, onClose, onChange }: Props) {
  const dispatch = useModuleDispatch();
  const individual = useModuleSelector(individualModule.entitySelector(individualId));
  const meta = useModuleSelector(metaSelector({ id: individualId }));
  const sections = useCheckinEventsSections(useModuleSelector(itemsSelector({ id: individualId })));
  const checkedInEventTimes = useModuleSelector(
    checkedInIndividualEventTimesSelector(individualId, 'checkedIn'),
  );
  const warning = useModal(AlreadyCheckedInModal);
  const selection = useSelectedEventsState(individualId);
  const { getIsSelected, onEventSelected } = selection;
  const warn = useStableCallback(() => void warning.open({ individualId }));
  const cellProps = useMemo(
    () => ({ getIsSelected, onPress: onEventSelected, onCheckedInTimePress: warn, checkedInEventTimes }),
    [getIsSelected, onEventSelected, warn, checkedInEventTimes],
  );

  const close = () => {
    selection.resetSelectedEvents();
    onClose();
  };
  const finish = useStableCallback(() => {
    const events = selection.selectedIndividualEvents;
    dispatch(checkinSelectedEventsActions.setIndividualEvents(individualId, events));
    close();
    onChange?.();
  });
  const done = useModalAction({ text: 'Done', color: Color.primary, onPress: finish }, [finish]);
  return (
    <Modal
      backgroundColor={Color.background}
      fullHeight
      isVisible={isVisible}
      onClose={close}
      primaryAction={done}
      subtitle={individual?.name ?? ''}
      title="Choose An Event Or Position"
    >
      <SectionList
        cellComponent={CheckinIndividualEventCell}
        cellProps={cellProps}
        meta={meta}
        sections={sections}
        variant="elevated"
      />
      {selection.checkinAnnouncementModal}
      {warning.render({ individualId })}
    </Modal>
  );
}
