import { roleOr } from '@/app/design/basics/roleOr';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { PopupFrame } from './PopupFrame';
import { MessageType } from './popupMessage';

interface Props {
  appPrimaryColor: string;
  onClose(): void;
  navigationService: {
    goBack(): void;
    popToTop(): void;
    getCurrentRoute?(): { name: string } | undefined;
  };
}

/** Confirmation popup shown when the user leaves the sign-in halfway. */
export function SignInUnsavedPopup({ appPrimaryColor, onClose, navigationService }: Props) {
  const { text } = useTheme().themeColors;

  const discard = () => {
    navigationService.goBack();
    if (navigationService.getCurrentRoute?.()?.name !== 'MobileNumber') navigationService.popToTop();
    navigationService.goBack();
    onClose();
  };

  return (
    <PopupFrame
      icon="ui-exclamation-big"
      iconColor={appPrimaryColor}
      showCircle={false}
      messages={[{ type: MessageType.TEXT, text: 'Your profile is not created yet.' }]}
      buttons={[
        {
          label: 'Continue creating my profile',
          color: appPrimaryColor,
          onPress: () => navigationService.goBack(),
        },
        { label: 'Discard profile', color: roleOr(text.secondary, Colors.GREY_DARK_200), onPress: discard },
      ]}
    />
  );
}
