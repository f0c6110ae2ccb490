// "Delete Profile": explains the loss, and asks once more before the profile is closed.
import { useState } from 'react';
import { Modal } from 'react-native';
import { Analytics } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { ConfirmCloseProfilePopup } from '@/app/design/popups/ConfirmCloseProfilePopup';
import { getFirstName } from '@/app/profile/profile';
import { CloseProfileView } from '@/app/profile/settingsRows/CloseProfileView';
import { getCloseProfileLoading } from '@/app/services/identity/auth';
import { closeProfile } from '@/app/services/identity/authActions';

/**
 * Typed as the two literal answers, so a misspelt one doesn't compile.
 */
const reportAnswer = (Type: 'Confirm' | 'Cancel') =>
  Analytics.saveEvent({ event: AnalyticsEventNames.ConfirmCloseProfile, attributes: { Type } });

export function CloseProfile() {
  const dispatch = useAppDispatch();
  const [isConfirming, setIsConfirming] = useState(false);
  const isClosing = useAppSelector(getCloseProfileLoading);
  // Holds the loading flag of the previous render. It starts out equal to the current one, so
  // nothing happens on mount.
  const [wasClosing, setWasClosing] = useState(isClosing);
  // Setting state during render makes React render again before it shows anything, so no frame
  // appears with the old confirmation. When the flag goes from false to true, the popup stays and
  // shows its loading state; from true to false, it closes.
  if (wasClosing !== isClosing) {
    setWasClosing(isClosing);
    // Also after a failure, whose popup would be hidden behind the confirmation.
    if (!isClosing) setIsConfirming(false);
  }

  // Serves both the popup's button and the modal's close request, such as Android's back button.
  // The latter is switched off while the profile is being closed.
  function cancel() {
    setIsConfirming(false);
    reportAnswer('Cancel');
  }

  return (
    <>
      <CloseProfileView
        firstName={useAppSelector(getFirstName)}
        onCloseProfile={() => setIsConfirming(true)}
      />
      <Modal visible={isConfirming} transparent onRequestClose={isClosing ? undefined : cancel}>
        <ConfirmCloseProfilePopup
          isLoading={isClosing}
          onCancel={cancel}
          onCloseProfile={() => {
            // Not awaited, since the outcome arrives through the loading flag. The answer is
            // reported at once, so it counts confirmations and not completed deletions.
            dispatch(closeProfile());
            reportAnswer('Confirm');
          }}
        />
      </Modal>
    </>
  );
}
