// Confirmation and error alerts for disconnecting from or switching a church.
import { actionSheet, alert } from '@/platform/alert';
import type { AlertButton } from '@/platform/alert/types';
import { DeviceUtil } from '@/platform/device';

const isIPhone = () => DeviceUtil.os === 'ios';

export const disconnectAlert = {
  disconnectTenant(message: string, onConfirm: () => void): void {
    if (!isIPhone()) {
      alert('Disconnect', message, [{ text: 'Yes, disconnect', onPress: onConfirm }, { text: 'Cancel' }]);
      return;
    }
    const options = ['Yes, disconnect', 'Cancel'];
    actionSheet({ title: message, options, destructiveButtonIndex: 0, cancelButtonIndex: 1 }, index => {
      if (index === 0) onConfirm();
    });
  },

  switchTenant(title: string, message: string, onConfirm: () => void): void {
    const yes: AlertButton = { text: 'Yes, continue', onPress: onConfirm };
    const cancel: AlertButton = { text: 'Cancel' };
    alert(title, message, isIPhone() ? [cancel, yes] : [yes, cancel]);
  },

  dbDownloadError(): void {
    alert(
      'Unexpected error',
      'An unexpected error occurred when downloading content. Please check your network connection and try again.',
      [{ text: 'OK' }],
    );
  },

  disconnectNetworkError(): void {
    alert(
      'Network error',
      'An error occurred while disconnecting, check your connection settings and try again.',
      [{ text: 'OK' }],
    );
  },
};
