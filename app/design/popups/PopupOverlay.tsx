import type { ReactNode } from 'react';
import { Modal, type StyleProp, type ViewStyle } from 'react-native';
import { PopupLayer } from './PopupLayer';

interface Props {
  visible?: boolean;
  animationType?: 'none' | 'slide' | 'fade';
  transparent?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
  /** What a screen reader calls it. */
  label?: string;
  /** Called by the back key. */
  onRequestClose?: () => void;
  children: ReactNode;
}

/** Slides its content over the current screen, which dims behind it. */
export const PopupOverlay = ({
  visible = false,
  animationType = 'slide',
  transparent = true,
  overlayStyle,
  label,
  onRequestClose,
  children,
}: Props) => (
  <Modal
    aria-label={label}
    visible={visible}
    animationType={animationType}
    transparent={transparent}
    onRequestClose={onRequestClose}
  >
    <PopupLayer style={overlayStyle}>{children}</PopupLayer>
  </Modal>
);
