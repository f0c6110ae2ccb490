// Web implementation of alerts, toasts and action sheets.
import { phone } from '@/platform/simulated/phone';
import { showDialog } from './showDialog.web';
import { showToast } from './showToast.web';
import type { ActionSheet, Alert, AlertButton, Toast } from './types';

export const alert: Alert = (title, message, buttons, options) =>
  showDialog(title, message, buttons?.length ? buttons : [{ text: 'OK' }], options);

export const toast: Toast = text => {
  if (phone.state.os === 'android') showToast(text);
};

export const actionSheet: ActionSheet = (
  { title, options, destructiveButtonIndex, cancelButtonIndex },
  onChoose,
) => {
  const styleOf = (index: number): AlertButton['style'] => {
    if (index === cancelButtonIndex) return 'cancel';
    return [destructiveButtonIndex].flat().includes(index) ? 'destructive' : 'default';
  };
  const choices = options.map((text, index) => ({
    text,
    style: styleOf(index),
    onPress: () => onChoose(index),
  }));
  showDialog(title, undefined, choices, { cancelable: true, onDismiss: () => onChoose() }, 'sheet');
};
