// Asks whether an edit is still wanted, when the server has warned of its consequences.
import { type EventFormValues, useEventField } from '@/hmt/events/form/eventFields';
import { EventFormStatuses, useManageEventFormStatus } from '@/hmt/events/form/formStatus';
import { ConfirmationPopup } from '@/hmt/kit/modal/ConfirmationPopup';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useForm } from '@/lib/forms/hooks';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

export function EditEventConfirmationModal() {
  const [{ apiResponse }, update] = useManageEventFormStatus();
  const { submitForm, isSubmitting } = useForm<EventFormValues>();
  const confirmChange = useEventField('confirmChange');
  const warnings = apiResponse?.status === EventFormStatuses.Warnings ? (apiResponse.messages ?? []) : [];

  const cancel = useStableCallback(() => update({ apiResponse: undefined }));
  const save = useStableCallback(async () => {
    await confirmChange.setValue(true);
    await submitForm();
    // The next save may have other consequences.
    await confirmChange.setValue(false);
  });
  return (
    <ConfirmationPopup
      disabled={isSubmitting}
      isVisible={warnings.length > 0}
      onClose={cancel}
      onConfirm={save}
      style={spaced}
      text="Save"
    >
      <KitText accessibilityRole="header" align="center" type="text7">
        Edit Event
      </KitText>
      <Introduction />
      {warnings.map(warning => (
        <KitText key={warning} type="text85">{`• ${warning}`}</KitText>
      ))}
      <KitText type="text85">Are you sure you want to save these changes?</KitText>
    </ConfirmationPopup>
  );
}

/** Apart from the popup, which would otherwise render at every keystroke in the name. */
const Introduction = () => (
  <KitText type="text85">{`Making changes to ${useEventField('name').value} will also...`}</KitText>
);

const spaced = { gap: 12 };
