/*
 * Asks for confirmation before the profile is deleted and hands the answer to the caller. While
 * `isLoading` is true both buttons ignore presses and the confirm button swaps its label for a
 * spinner, so a running deletion is neither started again nor cancelled from here.
 */
import { useTheme } from '@/app/design/theme/useTheme';
import { PopupFrame } from './PopupFrame';

interface Props {
  onCancel(): void;
  onCloseProfile(): void;
  isLoading?: boolean;
}

export function ConfirmCloseProfilePopup({ onCancel, onCloseProfile, isLoading = false }: Props) {
  const { text } = useTheme().themeColors;
  return (
    <PopupFrame
      showCircle={false}
      header="Are you sure you want to delete your profile?"
      buttons={[
        {
          label: 'Confirm profile deletion',
          color: text.error,
          onPress: onCloseProfile,
          disabled: isLoading,
          loading: isLoading,
        },
        { label: 'Cancel', color: text.secondary, onPress: onCancel, disabled: isLoading },
      ]}
    />
  );
}
