// Asks whether an edit is still wanted, when the server has warned of its consequences.
import { Color } from '@/hmt/core/host/colors';
import { type EventFormValues, useEventField } from '@/hmt/events/form/eventFields';
import { EventFormStatuses, useManageEventFormStatus } from '@/hmt/events/form/formStatus';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { useForm } from '@/hmt/kit/forms/hooks';
import { Modal } from '@/hmt/kit/modal/Modal';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

export function EditEventConfirmationModal() {
  const [{ apiResponse }, update] = useManageEventFormStatus();
  const { submitForm, isSubmitting } = useForm<EventFormValues>();
  const { value: name } = useEventField('name');
  const confirmChange = useEventField('confirmChange');
  const warnings = apiResponse?.status === EventFormStatuses.Warnings ? (apiResponse.messages ?? []) : [];

  const cancel = useStableCallback(() => update({ apiResponse: undefined }));
  const save = useStableCallback(async () => {
    await confirmChange.setValue(true);
    await submitForm();
    // The next save may have other consequences.
    await confirmChange.setValue(false);
  });
  const primaryAction = useModalAction({ text: 'Save', disabled: isSubmitting, onPress: save }, [
    isSubmitting,
    save,
  ]);
  const secondaryAction = useModalAction({ text: 'Cancel', color: Color.secondaryText, onPress: cancel }, [
    cancel,
  ]);
  return (
    <Modal
      isVisible={warnings.length > 0}
      onClose={cancel}
      primaryAction={primaryAction}
      secondaryAction={secondaryAction}
      variant="popup"
    >
      <Box paddingBottom="lg" paddingHorizontal="lg" style={spaced}>
        <KitText accessibilityRole="header" align="center" type="text7">
          Edit Event
        </KitText>
        <KitText type="text85">{`Making changes to ${name} will also...`}</KitText>
        {warnings.map(warning => (
          <KitText key={warning} type="text85">{`• ${warning}`}</KitText>
        ))}
        <KitText type="text85">Are you sure you want to save these changes?</KitText>
      </Box>
    </Modal>
  );
}

const spaced = { gap: 12 };
