// Asks which dates of a series an edit applies to.
import { EventApplyChangesTo } from '@/hmt/core/apiTypes/events';
import { Color } from '@/hmt/core/host/colors';
import { useApplyChangesDisabledValues } from '@/hmt/events/form/changeScope';
import { ApplyChangesToField, useEventField } from '@/hmt/events/form/eventFields';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { onFormValueChange } from '@/hmt/kit/forms/hooks';
import { Modal } from '@/hmt/kit/modal/Modal';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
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
  const options = scopes.map(id => ({ id, label: labels[id], disabled: disabled[id] }));
  const save = useStableCallback(() => {
    onClose();
    onSave();
  });
  const isMissing = scope.value === null;
  const primaryAction = useModalAction({ text: 'Save', disabled: isMissing, onPress: save }, [
    isMissing,
    save,
  ]);
  const secondaryAction = useModalAction({ text: 'Cancel', color: Color.secondaryText, onPress: onClose }, [
    onClose,
  ]);
  return (
    <Modal
      isVisible={isVisible}
      onClose={onClose}
      primaryAction={primaryAction}
      secondaryAction={secondaryAction}
      variant="popup"
    >
      <Box paddingBottom="lg" paddingHorizontal="lg">
        <KitText accessibilityRole="header" marginBottom="sm" type="text7">
          {ApplyChangesToField.DialogTitle}
        </KitText>
        <RadioList onChange={id => void onFormValueChange(scope, id)} options={options} value={scope.value} />
      </Box>
    </Modal>
  );
}
