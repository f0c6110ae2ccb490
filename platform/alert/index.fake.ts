import type { ActionSheet, Alert, AlertButton, AlertOptions, Toast } from './types';

interface ShownAlert {
  title?: string;
  message?: string;
  buttons: AlertButton[];
  options?: AlertOptions;
}

export const fakeAlert = {
  /** Alerts on the screen, the newest last. */
  shown: [] as ShownAlert[],
  toasts: [] as string[],
  /** Presses a button of the newest alert, which closes it. */
  press(text: string) {
    const button = fakeAlert.shown.at(-1)?.buttons.find(it => it.text === text);
    if (!button) throw new Error(`No alert with the button "${text}" is on the screen`);
    fakeAlert.shown.pop();
    button.onPress?.();
  },
  /** Leaves the newest alert without pressing a button. */
  dismiss() {
    fakeAlert.shown.pop()?.options?.onDismiss?.();
  },
  reset() {
    fakeAlert.shown = [];
    fakeAlert.toasts = [];
  },
};

export const alert: Alert = (title, message, buttons = [{ text: 'OK' }], options) => {
  fakeAlert.shown.push({ title, message, buttons, options });
};

export const toast: Toast = text => void fakeAlert.toasts.push(text);

export const actionSheet: ActionSheet = (
  { title, options, destructiveButtonIndex, cancelButtonIndex },
  onChoose,
) => {
  const isDestructive = (index: number) => [destructiveButtonIndex].flat().includes(index);
  fakeAlert.shown.push({
    title,
    buttons: options.map((text, index) => ({
      text,
      ...(isDestructive(index) && { style: 'destructive' }),
      onPress: () => onChoose(index),
    })),
    options: { cancelable: true, onDismiss: () => onChoose(cancelButtonIndex) },
  });
};
