// A popup that asks before something is done.
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { Box } from '@/hmt/kit/primitives/Box';
import { Modal } from './Modal';
import type { OpenedModalProps } from './useModal';

interface Props extends OpenedModalProps {
  /** On the button that goes ahead. */
  text: string;
  cancelText?: string;
  disabled?: boolean;
  /** Keep it identical between renders, as `onClose`. */
  onConfirm(): void;
  style?: ViewStyle;
  children: ReactNode;
}

export function ConfirmationPopup({
  isVisible,
  onClose,
  text,
  cancelText = 'Cancel',
  disabled = false,
  onConfirm,
  style,
  children,
}: Props) {
  const confirm = useModalAction({ text, disabled, onPress: onConfirm }, [text, disabled, onConfirm]);
  const cancel = useModalAction({ text: cancelText, color: Color.secondaryText, onPress: onClose }, [
    cancelText,
    onClose,
  ]);
  return (
    <Modal
      isVisible={isVisible}
      onClose={onClose}
      primaryAction={confirm}
      secondaryAction={cancel}
      variant="popup"
    >
      <Box paddingBottom="lg" paddingHorizontal="lg" style={style}>
        {children}
      </Box>
    </Modal>
  );
}
