// Leads to the system settings, when only they can still give the app a permission.
import { useErrorNotification } from '@/hmt/core/store/notification';
import { ConfirmationPopup } from '@/hmt/kit/modal/ConfirmationPopup';
import { useModalState } from '@/hmt/kit/modal/useModalState';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { links } from '@/platform/links';
import { systemPermissions } from '@/platform/permissions';
import type { PermissionKind } from '@/platform/permissions/types';

/** Returns a callback that opens the app's page in the system settings, and then calls `onOpened`. */
export function useOpenAppSettings(onOpened?: () => void) {
  const showError = useErrorNotification();
  return useStableCallback(async () => {
    await links.openAppSettings().catch(() => showError('The settings could not be opened.'));
    onOpened?.();
  });
}

interface Props {
  title: string;
  subtitle: string;
  isVisible: boolean;
  onClose(): void;
}

export function AppSettingsModal({ title, subtitle, isVisible, onClose }: Props) {
  const openSettings = useOpenAppSettings(onClose);
  return (
    <ConfirmationPopup
      cancelText="cancel"
      isVisible={isVisible}
      onClose={onClose}
      onConfirm={openSettings}
      text="open settings"
    >
      <KitText accessibilityRole="header" align="center" marginBottom="sm" type="text2">
        {title}
      </KitText>
      <KitText align="center">{subtitle}</KitText>
    </ConfirmationPopup>
  );
}

/** `render()` has to be placed in the caller's tree. */
export function useAppSettingsModal(permission: PermissionKind, title: string, subtitle: string) {
  const { isVisible, onOpen, onClose } = useModalState();
  /** Resolves to whether the permission is granted. Only if the system no longer asks, the popup opens. */
  const checkPermission = useStableCallback(async () => {
    const { granted, canAskAgain } = await systemPermissions.get(permission);
    if (granted) return true;
    if (canAskAgain) return (await systemPermissions.ask(permission)).granted;
    onOpen();
    return false;
  });
  const render = () => (
    <AppSettingsModal isVisible={isVisible} onClose={onClose} subtitle={subtitle} title={title} />
  );
  return { checkPermission, render };
}
