/*
 * Warns that the profile doesn't exist yet and offers to go on or discard it. Both answers go to
 * the caller, and nothing here closes the popup. With no header, the message doubles as the
 * dialog's name for a screen reader.
 */
import { useTheme } from '@/app/design/theme/useTheme';
import { PopupFrame } from './PopupFrame';
import { MessageType } from './popupMessage';

interface Props {
  appPrimaryColor: string;
  onContinue(): void;
  onDiscard(): void;
}

/** Confirmation popup shown when the user leaves the sign-in halfway. */
export function SignInUnsavedPopup({ appPrimaryColor, onContinue, onDiscard }: Props) {
  const { text } = useTheme().themeColors;
  return (
    <PopupFrame
      icon="ui-exclamation-big"
      iconColor={appPrimaryColor}
      showCircle={false}
      messages={[{ type: MessageType.TEXT, text: 'Your profile is not created yet.' }]}
      buttons={[
        { label: 'Continue creating my profile', color: appPrimaryColor, onPress: onContinue },
        { label: 'Discard profile', color: text.secondary, onPress: onDiscard },
      ]}
    />
  );
}
