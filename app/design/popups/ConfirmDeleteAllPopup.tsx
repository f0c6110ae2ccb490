/*
 * Asks, with two buttons side by side, whether to delete all notifications. It deletes nothing
 * itself: `onCancel` and `onConfirm` carry the answer to the caller, which also has to take the
 * popup away.
 */
import { useTheme } from '@/app/design/theme/useTheme';
import { PopupFrame } from './PopupFrame';

interface Props {
  appPrimaryColor: string;
  onCancel(): void;
  onConfirm(): void;
}

export function ConfirmDeleteAllPopup({ appPrimaryColor, onCancel, onConfirm }: Props) {
  const { text } = useTheme().themeColors;
  return (
    <PopupFrame
      isHorizontal
      showCircle={false}
      header="Delete all notifications?"
      buttons={[
        { label: 'Cancel', color: text.secondary, onPress: onCancel },
        { label: 'Delete all', color: appPrimaryColor, onPress: onConfirm },
      ]}
    />
  );
}
