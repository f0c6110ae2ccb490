// Asks which dates of a series an edit applies to.
import { EventApplyChangesTo } from '@/hmt/core/apiTypes/events';
import { useApplyChangesDisabledValues } from '@/hmt/events/form/changeScope';
import { ApplyChangesToField, type EventFormValues, useEventField } from '@/hmt/events/form/eventFields';
import { ConfirmationPopup } from '@/hmt/kit/modal/ConfirmationPopup';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { onFormValueChange, useForm } from '@/lib/forms/hooks';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { RadioList } from './RadioList';

const labels = {
  [EventApplyChangesTo.OnlyThisDate]: ApplyChangesToField.OnlyThisDateTitle,
  [EventApplyChangesTo.ThisAndFutureDates]: ApplyChangesToField.ThisAndFutureTitle,
  [EventApplyChangesTo.AllDates]: ApplyChangesToField.AllDatesTitle,
};
const scopes = Object.values(EventApplyChangesTo);

interface Props extends OpenedModalProps {
  onSave(): void;
}

export function ApplyChangesDialog({ isVisible, onClose, onSave }: Props) {
  const scope = useEventField('applyChangesTo');
  const disabled = useApplyChangesDisabledValues();
  const { initialValues } = useForm<EventFormValues>();
  const hasNewEnd = useEventField('recurEndDate').value !== initialValues.recurEndDate;
  const options = scopes.map(id => ({ id, label: labels[id], disabled: disabled[id] }));
  const save = useStableCallback(() => {
    onClose();
    onSave();
  });
  return (
    <ConfirmationPopup
      disabled={scope.value === null}
      isVisible={isVisible}
      onClose={onClose}
      onConfirm={save}
      text="Save"
    >
      <KitText accessibilityRole="header" marginBottom="sm" type="text7">
        {ApplyChangesToField.DialogTitle}
      </KitText>
      <RadioList onChange={id => void onFormValueChange(scope, id)} options={options} value={scope.value} />
      {hasNewEnd && scope.value === EventApplyChangesTo.OnlyThisDate && (
        <KitText marginTop="sm" type="text85">
          “Repeats Until” concerns the other dates too, so its change won’t be saved.
        </KitText>
      )}
    </ConfirmationPopup>
  );
}
