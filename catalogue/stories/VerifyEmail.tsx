/*
 * Shows the banner and the popup that ask a user to verify an email address, each as its own
 * exported story function. The address and the loading and visibility flags come from knobs, and
 * the callbacks go to `action` handlers, so pressing a button sends no mail and changes no flag.
 */
import { VerifyEmailBanner } from '@/app/profile/verifyEmail/VerifyEmailBanner';
import { VerifyEmailPopup } from '@/app/profile/verifyEmail/VerifyEmailPopup';
import { action } from '@/catalogue/engine/action';
import { boolean, text } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';

/**
 * The starting value of the `email` knob in both stories.
 */
const email = 'tobias@example.org';

export const verifyEmailBanner: StoryFunction = storiesOf =>
  storiesOf('Components|Verify Email/VerifyEmailBanner').add('default', () => (
    <VerifyEmailBanner
      email={text('email', email)}
      isResendEmailLoading={boolean('isVerifyLoading', false)}
      onVerifyEmail={action('onVerifyEmail')}
      onDismiss={action('onDismiss')}
    />
  ));

export const verifyEmailPopup: StoryFunction = storiesOf =>
  storiesOf('Components|Popup/VerifyEmailModal').add('default', () => (
    <VerifyEmailPopup
      email={text('email', email)}
      isResendEmailLoading={boolean('isResendEmailLoading', false)}
      isUpdateEmailVisible={boolean('isUpdateEmailVisible', true)}
      onClose={action('onClose')}
      onResendEmail={action('onResendEmail')}
      onUpdateEmail={action('onUpdateEmail')}
    />
  ));
