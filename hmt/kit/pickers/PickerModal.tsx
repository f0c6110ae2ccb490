// A sheet with a list of choices. It can be opened by a `PickerField`, or by anything else through `useModal`.
import { memo, useState } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import type { PickerItem, PickerItemId } from '@/hmt/kit/cells/PickerItemRow';
import { Modal } from '@/hmt/kit/modal/Modal';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { type PickerChoice, PickerItems } from './PickerItems';

export type PickerModalProps<Id extends PickerItemId = PickerItemId> = OpenedModalProps &
  PickerChoice<Id> & {
    items: readonly PickerItem<Id>[];
    /** Several items can be chosen. They are saved when the sheet closes, in whichever way. */
    allowMultiple?: boolean;
    /** The only chosen item can't be deselected. */
    requireSelection?: boolean;
    /** The sheet's title. */
    label?: string;
    /** The label of the button that closes the sheet. */
    actionText?: string;
    testID?: string;
  };

/** The ids of a choice, whether it is one id, a list or nothing. */
export const getChosenIds = (value: unknown): readonly unknown[] => [value ?? []].flat();

export const PickerModal = memo(function PickerModal({
  items,
  value,
  onChange,
  isVisible,
  onClose,
  allowMultiple = false,
  requireSelection = false,
  label = '',
  actionText = allowMultiple ? 'Save' : 'Close',
  testID,
}: PickerModalProps) {
  const stored = allowMultiple ? getChosenIds(value) : value;
  const [choice, setChoice] = useState<unknown>(stored);
  // Each opening starts from the stored value.
  const opening = isVisible && JSON.stringify(stored);
  const [lastOpening, setLastOpening] = useState(opening);
  if (opening !== lastOpening) {
    setLastOpening(opening);
    if (isVisible) setChoice(stored);
  }

  const change = onChange as (choice: unknown) => void;
  const pick = (picked: unknown) => {
    if (Array.isArray(picked)) return setChoice(picked);
    change(picked);
    onClose();
  };
  const close = useStableCallback(() => {
    if (allowMultiple) change(choice);
    onClose();
  });
  const action = useModalAction({ text: actionText, color: Color.primary, onPress: close }, [
    actionText,
    close,
  ]);
  return (
    <Modal isVisible={isVisible} onClose={close} primaryAction={action} testID={testID} title={label}>
      <PickerItems
        allowMultiple={allowMultiple}
        isVisible={isVisible}
        items={items}
        requireSelection={requireSelection}
        testID={testID}
        {...({ value: choice, onChange: pick } as PickerChoice<PickerItemId>)}
      />
    </Modal>
  );
}) as <Id extends PickerItemId>(props: PickerModalProps<Id>) => React.ReactNode;
