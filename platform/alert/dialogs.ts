// Alerts whose answer can be awaited.
import { alert } from '@/platform/alert';
import type { AlertButton } from '@/platform/alert/types';

type ButtonStyle = AlertButton['style'];

interface AlertTexts {
  title: string;
  message?: string;
  confirmationText: string;
}

interface Confirmation extends AlertTexts {
  cancelText?: string;
  cancelStyle?: ButtonStyle;
  confirmationStyle?: ButtonStyle;
  /** Whether Android also closes it by a press beside it, or by the back key. */
  cancelable?: boolean;
}

/** Resolves to whether the user has confirmed. They haven't if Android closes it for another alert. */
export const showConfirmationAlert = ({
  title,
  message,
  confirmationText,
  cancelText = 'Cancel',
  cancelStyle = 'default',
  confirmationStyle = 'destructive',
  cancelable = false,
}: Confirmation): Promise<boolean> =>
  new Promise(resolve => {
    const cancel = () => resolve(false);
    const buttons: AlertButton[] = [
      { text: cancelText, style: cancelStyle, onPress: cancel },
      { text: confirmationText, style: confirmationStyle, onPress: () => resolve(true) },
    ];
    alert(title, message, buttons, { cancelable, onDismiss: cancel });
  });

/** Resolves to true when its one button is pressed. */
export const showAlert = ({ title, message, confirmationText }: AlertTexts): Promise<true> =>
  new Promise(resolve => {
    const button: AlertButton = { text: confirmationText, style: 'default', onPress: () => resolve(true) };
    alert(title, message, [button], { cancelable: false });
  });
