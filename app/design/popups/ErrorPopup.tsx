/*
 * Shows an error with a header and message that the caller supplies, and one OK button. The
 * message is wrapped as a single plain text run. The header also names the dialog for a screen
 * reader; if it is empty, the message does.
 */
import { roleOr } from '@/app/design/basics/roleOr';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { PopupFrame } from './PopupFrame';
import { MessageType } from './popupMessage';

interface Props {
  appPrimaryColor: string;
  onOk(): void;
  header: string;
  message: string;
}

export function ErrorPopup({ appPrimaryColor, onOk, header, message }: Props) {
  const { text } = useTheme().themeColors;
  return (
    <PopupFrame
      icon="ui-exclamation-big"
      iconColor={roleOr(text.error, Colors.RED)}
      showCircle={false}
      header={header}
      messages={[{ type: MessageType.TEXT, text: message }]}
      buttons={[{ label: 'OK', color: appPrimaryColor, onPress: onOk }]}
    />
  );
}
