// Asks before an edit screen with unsaved changes is left.
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { PopupUnsavedChanges } from '@/app/design/popups/PopupUnsavedChanges';
import { MessageType } from '@/app/design/popups/popupMessage';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import {
  closeAddressUnsavedChangesModal,
  closeBirthdateUnsavedChangesModal,
  closeProfileUnsavedChangesModal,
  getUnsavedAddressChangesModalVisible,
  getUnsavedBirthdateChangesModalVisible,
  getUnsavedProfileChangesModalVisible,
} from '@/app/profile/modal';

const popups = {
  profile: { isVisible: getUnsavedProfileChangesModalVisible, close: closeProfileUnsavedChangesModal },
  'mailing address': {
    isVisible: getUnsavedAddressChangesModalVisible,
    close: closeAddressUnsavedChangesModal,
  },
  birthdate: { isVisible: getUnsavedBirthdateChangesModalVisible, close: closeBirthdateUnsavedChangesModal },
};

interface Props {
  subject: keyof typeof popups;
  onDiscard(): void;
}

export function UnsavedChangesPopup({ subject, onDiscard }: Props) {
  const dispatch = useAppDispatch();
  const { isVisible, close } = popups[subject];
  const visible = useAppSelector(isVisible);
  return (
    <PopupUnsavedChanges
      appPrimaryColor={useAppSelector(getAppPrimaryColor)}
      messages={[{ type: MessageType.TEXT, text: `You have unsaved changes to your ${subject}` }]}
      onContinue={() => dispatch(close())}
      onDiscard={() => {
        // The popup can still be pressed while it slides out.
        if (!visible) return;
        dispatch(close());
        onDiscard();
      }}
      visible={visible}
    />
  );
}
