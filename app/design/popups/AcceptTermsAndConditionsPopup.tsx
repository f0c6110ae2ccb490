import { useTheme } from '@/app/design/theme/useTheme';
import { PopupFrame } from './PopupFrame';
import { MessageType } from './popupMessage';

interface Props {
  appPrimaryColor: string;
  onAccept(): void;
  onSignOut(): void;
  isSaving?: boolean;
  onNavigateToTermsAndCondition(): void;
  onNavigateToPrivacyPolicy(): void;
  firstName?: string;
}

export function AcceptTermsAndConditionsPopup({
  appPrimaryColor,
  onAccept,
  onSignOut,
  isSaving = false,
  onNavigateToTermsAndCondition,
  onNavigateToPrivacyPolicy,
  firstName,
}: Props) {
  const { text } = useTheme().themeColors;
  return (
    <PopupFrame
      icon="ui-illustration-star"
      iconSize={70}
      circleBGColor={appPrimaryColor}
      header={firstName ? `Welcome, ${firstName}!` : 'Welcome'}
      messages={[
        { type: MessageType.TEXT, text: 'By continuing you agree with the' },
        { type: MessageType.LINK, text: 'Terms', onPress: onNavigateToTermsAndCondition },
        { type: MessageType.TEXT, text: 'and' },
        { type: MessageType.LINK, text: 'Privacy Policy', onPress: onNavigateToPrivacyPolicy },
      ]}
      buttons={[
        {
          label: 'Agree and continue',
          color: appPrimaryColor,
          onPress: onAccept,
          disabled: isSaving,
          loading: isSaving,
        },
        {
          label: 'Sign me out',
          color: text.secondary,
          onPress: onSignOut,
          disabled: isSaving,
        },
      ]}
    />
  );
}
