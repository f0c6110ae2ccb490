import { useIllustrationTint } from '@/app/artwork/tint';
import { IconType } from '@/app/design/icons/iconType';
import { PopupFrame } from '@/app/design/popups/PopupFrame';
import { MessageType } from '@/app/design/popups/popupMessage';
import { useTheme } from '@/app/design/theme/useTheme';

interface Props {
  email: string;
  onResendEmail(): void;
  onUpdateEmail(): void;
  onClose(): void;
  isResendEmailLoading: boolean;
  isUpdateEmailVisible: boolean;
}

/** Confirms that a verification email was sent. */
export function VerifyEmailPopup({
  email,
  onResendEmail,
  onUpdateEmail,
  onClose,
  isResendEmailLoading,
  isUpdateEmailVisible,
}: Props) {
  const { primary, text } = useTheme().themeColors;
  const color = primary.default;
  const buttons = [
    { label: 'Resend email', color, onPress: onResendEmail, loading: isResendEmailLoading },
    ...(isUpdateEmailVisible ? [{ label: 'Update email address', color, onPress: onUpdateEmail }] : []),
    { label: 'Close', color: text.secondary, onPress: onClose },
  ];
  return (
    <PopupFrame
      icon="Inbox"
      iconType={IconType.SVG}
      iconColor={color}
      iconSize={42}
      circleBackgroundColor={useIllustrationTint(color)}
      header="Verify Your Email Address"
      messages={[
        { type: MessageType.TEXT, text: 'We have sent a verification email to' },
        { type: MessageType.SEMI_BOLD_TEXT, text: email },
        { type: MessageType.TEXT, text: '\nPlease click the link in the email to verify your account.' },
      ]}
      buttons={buttons.map(button => ({ ...button, disabled: isResendEmailLoading }))}
    />
  );
}
