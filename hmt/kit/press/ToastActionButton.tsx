import { memo } from 'react';
import { TextButton } from './TextButton';

interface Props {
  action?: { text: string; onPress(): void };
  onClose(): void;
}

/** The button in a toast. Pressing it also closes the toast. */
export const ToastActionButton = memo(function ToastActionButton({ action, onClose }: Props) {
  const press = () => {
    if (!action) return;
    action.onPress();
    onClose();
  };
  return (
    <TextButton
      onPress={press}
      secondary
      testID="notificationBarActionButton"
      text={action?.text ?? ''}
      textType="alt1"
    />
  );
});
