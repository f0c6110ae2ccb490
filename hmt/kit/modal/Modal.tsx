// The module's dialogs, sheets and full-screen forms.
import { memo, useEffect } from 'react';
import { Notification } from '@/hmt/kit/toast/Notification';
import { useIsScreenFocused } from '@/lib/hooks/useIsScreenFocused';
import { keyboard } from '@/platform/keyboard';
import { FullScreenModalLayout } from './FullScreenModalLayout';
import type { ModalLayoutProps } from './layoutProps';
import { ModalPresenter } from './ModalPresenter';
import { PopupModalLayout } from './PopupModalLayout';
import { SheetModalLayout } from './SheetModalLayout';

export interface ModalProps extends ModalLayoutProps {
  isVisible: boolean;
  /** Called by the back key, a press on the backdrop and the layout's own controls. */
  onClose(): void;
  variant?: 'sheet' | 'popup' | 'fullScreen';
  /** Neither the back key nor the backdrop close it. */
  disableDismiss?: boolean;
  /** Shows the module's toasts inside the modal. */
  allowNotifications?: boolean;
}

const layouts = { sheet: SheetModalLayout, popup: PopupModalLayout, fullScreen: FullScreenModalLayout };

export const Modal = memo(function Modal({
  isVisible,
  variant = 'sheet',
  disableDismiss = false,
  allowNotifications = false,
  ...layout
}: ModalProps) {
  const Layout = layouts[variant];
  // The modal would stay above the next screen.
  const isShown = useIsScreenFocused() && isVisible;
  useEffect(() => {
    if (isShown) keyboard.dismiss();
  }, [isShown]);
  return (
    <ModalPresenter
      avoidsKeyboard={variant !== 'fullScreen'}
      isSliding={variant !== 'popup'}
      isVisible={isShown}
      label={layout.title}
      onDismiss={disableDismiss ? undefined : layout.onClose}
    >
      <Layout {...layout} />
      {allowNotifications && <Notification testID="modalNotificationBar" />}
    </ModalPresenter>
  );
});
