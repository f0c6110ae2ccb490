// Signs up for an event whose answers come from a form.
import { useCurrentUserId } from '@/hmt/core/records/currentUser';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { eventModule } from '@/hmt/events/model/eventModule';
import { individualEventModule } from '@/hmt/events/model/individualEventModule';
import { formatEventOccurrence } from '@/hmt/events/model/occurrence';
import { Button } from '@/hmt/kit/buttons/Button';
import { type OpenedModalProps, useModal } from '@/hmt/kit/modal/useModal';
import { FormWebViewModal } from './FormWebViewModal';

interface OfEvent {
  eventId: number;
}

export function EventRegistrationModal({ eventId, isVisible, onClose }: OfEvent & OpenedModalProps) {
  const dispatch = useModuleDispatch();
  const individualId = useCurrentUserId();
  const event = useModuleSelector(eventModule.entitySelector(eventId));
  const readAnswer = () =>
    void dispatch(individualEventModule.getIndividualEvent.execute, { individualId, eventId });
  /** The user now counts among the guests too. */
  const readAll = () => {
    readAnswer();
    void dispatch(individualEventModule.getEventGuests.execute, { eventId });
    if (!event) return;
    const occurrence = formatEventOccurrence(event.start);
    void dispatch(eventModule.getEvent.execute, { id: eventId, occurrence });
  };
  return (
    <FormWebViewModal
      formUrl={event?.registration?.url ?? ''}
      isVisible={isVisible}
      onCancel={readAnswer}
      onClose={onClose}
      onDone={readAll}
    />
  );
}

export function EventRegisterButton({ eventId }: OfEvent) {
  const { render, open } = useModal(EventRegistrationModal);
  return (
    <>
      <Button fullWidth onPress={() => void open()} size="sm" text="register" />
      {render({ eventId })}
    </>
  );
}
