// The form for the security code from the text message.
import { View } from 'react-native';
import { LinkText } from '@/app/design/article/LinkText';
import { IconLabel } from '@/app/design/basics/IconLabel';
import { SecurityCodeInput } from '@/app/design/forms/SecurityCodeInput';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import * as Images from '@/app/images/images';
import { getShownError, useField, useForm } from '@/lib/forms/hooks';
import { Text } from '@/platform/ui/text';
import { SignInStep } from './SignInStep';
import { signInFormStyles } from './signInFormStyles';

interface Props {
  color: string;
  /** Where the code was sent. */
  mobileNumber: string;
  /** Why the identity service refused the code. */
  challengeError?: string;
  saveFormInProgress?: boolean;
  isResendDisabled: boolean;
  isNetworkAvailable: boolean;
  resendCode(): void;
  navigateBack(): void;
  openHelpModal(): void;
}

export function SecurityCodeView(props: Props) {
  const { color, mobileNumber, challengeError, isResendDisabled, isNetworkAvailable } = props;
  const styles = useThemedStyles(signInFormStyles);
  const { submitForm } = useForm();
  const field = useField('code');
  // A screen reader reads out the same error again only if it was gone.
  const refusal = props.saveFormInProgress ? undefined : challengeError;
  return (
    <View style={styles.screen}>
      {!isNetworkAvailable && (
        <View role="alert" style={styles.offlineBanner}>
          <Text style={styles.offlineText}>
            No Internet Connection. Please check your connection and try again.
          </Text>
        </View>
      )}
      <SignInStep
        color={color}
        footer={
          <>
            <IconLabel icon="ui-back" label="Change mobile number" onPress={props.navigateBack} />
            <IconLabel icon="ui-help" label="Need help?" onPress={props.openHelpModal} />
          </>
        }
        icon="Lock"
        isSubmitting={props.saveFormInProgress}
        legacyImage={Images.security}
        submitLabel="NEXT"
        subtitle={
          <Text>
            The 6-digit security code was sent to your number{' '}
            <Text style={styles.highlight}>{keepOnOneLine(mobileNumber)}</Text>.{' '}
            <LinkText
              color={color}
              isLinkDisabled={isResendDisabled || !isNetworkAvailable}
              onPress={props.resendCode}
              text="Resend code"
            />
          </Text>
        }
        title="Enter your security code"
      >
        <SecurityCodeInput
          challengeError={challengeError}
          color={color}
          error={getShownError(field) ?? refusal}
          name="code"
          onChangeNumber={(_, code) => void field.setValue(code)}
          onSubmit={submitForm}
          onTouched={() => void field.setTouched()}
        />
      </SignInStep>
    </View>
  );
}

const keepOnOneLine = (text: string) => text.replaceAll(' ', '\u00a0');
