/*
 * Greets the user by first name in an overlay, with different wording for new and returning users.
 * OK and the back key both call `onClose`, and the caller hides the popup through `isVisible`.
 */
import { PopupContent } from './PopupContent';
import { PopupOverlay } from './PopupOverlay';
import { MessageType } from './popupMessage';

interface Props {
  appPrimaryColor: string;
  onClose(): void;
  isVisible?: boolean;
  isNewUser?: boolean;
  firstName: string;
}

export function WelcomePopup({ appPrimaryColor, onClose, isVisible, isNewUser, firstName }: Props) {
  // An omitted `isNewUser` counts as returning: 'Ines' then gets 'Welcome back, Ines!', which also
  // names the overlay.
  const header = isNewUser ? `Welcome, ${firstName}!` : `Welcome back, ${firstName}!`;
  const text = isNewUser
    ? 'Your Wendrel account has been created. You can now manage your details anytime in the Profile section of the home screen.'
    : 'You can now manage your details anytime in the profile section of the home screen.';
  return (
    <PopupOverlay visible={isVisible} label={header} onRequestClose={onClose}>
      <PopupContent
        icon="ui-illustration-star"
        iconSize={70}
        circleBGColor={appPrimaryColor}
        header={header}
        messages={[{ type: MessageType.TEXT, text }]}
        buttons={[{ label: 'OK', color: appPrimaryColor, onPress: onClose }]}
      />
    </PopupOverlay>
  );
}
