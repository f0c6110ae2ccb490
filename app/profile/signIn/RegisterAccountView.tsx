// The form in which a new user gives their name and e-mail address.
import { featureFlags } from '@/app/core/config/flags';
import { LinkText } from '@/app/design/article/LinkText';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import * as Images from '@/app/images/images';
import { BasicInfoFields } from '@/app/profile/forms/BasicInfoFields';
import { LiveRegion } from '@/platform/ui/liveRegion';
import { Text } from '@/platform/ui/text';
import { SignInStep } from './SignInStep';
import { signInFormStyles } from './signInFormStyles';

interface Props {
  color: string;
  /** Why the identity service refused the details. */
  challengeError?: string;
  formLoading: boolean;
  openTermsAndConditions(): void;
  openPrivacyPolicy(): void;
  openWhoIsWendrel(): void;
}

export function RegisterAccountView({ color, challengeError, formLoading, ...links }: Props) {
  const styles = useThemedStyles(signInFormStyles);
  // A screen reader reads out the same error again only if it was gone.
  const error = !formLoading && challengeError;
  return (
    <SignInStep
      color={color}
      icon="Personal"
      isSubmitting={formLoading}
      legacyImage={Images.signIn}
      submitLabel="CREATE YOUR ACCOUNT"
      subtitle={
        <Text>
          New member? Enter your details below to register a new account with{' '}
          <LinkText color={color} onPress={links.openWhoIsWendrel} text="Wendrel." />
        </Text>
      }
      title="Enter personal details"
    >
      <BasicInfoFields color={color} />
      <Text style={[styles.paragraph, styles.agreement, featureFlags.DARK_MODE() && styles.highlight]}>
        By creating a new account I agree with the{' '}
        <LinkText color={color} onPress={links.openTermsAndConditions} text="Terms" /> and{' '}
        <LinkText color={color} onPress={links.openPrivacyPolicy} text="Privacy Policy" />
      </Text>
      <LiveRegion error={error}>
        {!!error && (
          <Text role="alert" style={[styles.paragraph, styles.error]}>
            {error}
          </Text>
        )}
      </LiveRegion>
    </SignInStep>
  );
}
