// Tells that the module's sign-in has failed, and why.
import { type AppAuthError, AppAuthErrorType, appAuthSelectors } from '@/hmt/core/auth/appAuth';
import { login } from '@/hmt/core/auth/signIn';
import { Color } from '@/hmt/core/host/colors';
import { useHMTModuleContext, useHMTModuleInstanceContext } from '@/hmt/core/host/contexts';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { Button } from '@/hmt/kit/buttons/Button';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { Modal } from '@/hmt/kit/modal/Modal';
import { type OpenedModalProps, useModal } from '@/hmt/kit/modal/useModal';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';

/**
 * Used when there is no error in the store to show, so that the details popup still has a reason
 * to give.
 */
const noTokenError: AppAuthError = {
  type: AppAuthErrorType.Unknown,
  message: 'The sign-in brought no access token.',
};

interface Props {
  /** Sign-in has ended without an error, but also without a token. */
  isWithoutToken?: boolean;
}

/**
 * Picks one of three views by the error's type: no access, a failure that can be retried, or one
 * that asks the user to restart the app. The hooks all run before the first return, as their order
 * must not change between renders.
 */
export function AuthFailureView({ isWithoutToken = false }: Props) {
  const dispatch = useModuleDispatch();
  const { tenantUrl } = useHMTModuleContext().organization.hmt;
  const { moduleName } = useHMTModuleInstanceContext();
  const signInError = useModuleSelector(appAuthSelectors.get('error'));
  // Without a token the store's error is passed over, even if one is there. For example,
  // `isWithoutToken` always gives the type Unknown and so never ends in the branch for denied
  // profiles.
  const { type, message } = (isWithoutToken ? undefined : signInError) ?? noTokenError;
  const { render, open } = useModal(ErrorDetailsPopup);

  // Another attempt wouldn't help here, so this view has neither a retry button nor details.
  if (type === AppAuthErrorType.ProfileDenied) {
    return (
      <EmptyState
        icon="PersonFilled"
        subtitle="Please contact your church to resolve the issue."
        title={`You currently don’t have access to ${moduleName}.`}
      />
    );
  }
  // Any other error, such as an inactive church, gets no button, and the subtitle then tells the
  // user to close the app. An Unknown error can be retried only if it stems from the missing
  // token.
  const canRetry = isWithoutToken || type === AppAuthErrorType.ProfileSyncTimedOut;
  const text = 'Something went wrong while trying to log you in';
  return (
    <>
      <EmptyState
        actionOnPress={() => open({ type, message })}
        actionText="learn why"
        icon="PersonFilled"
        subtitle={canRetry ? text : `${text}.\nClose the app and try again.`}
        title="Unexpected Error"
      >
        {canRetry && (
          <Button marginTop onPress={() => dispatch(login, tenantUrl)} size="sm" text="Try Again" />
        )}
      </EmptyState>
      {render()}
    </>
  );
}

/**
 * Gets `type` and `message` from the `open` call above, and visibility and closing from
 * `useModal`. The error's props are optional, hence the empty defaults.
 */
function ErrorDetailsPopup({
  type = '',
  message = '',
  isVisible,
  onClose,
}: OpenedModalProps & Partial<AppAuthError>) {
  // The action depends on `onClose` alone, so it has to be listed for the button to call the
  // current one.
  const close = useModalAction({ text: 'Close', color: Color.secondaryText, onPress: onClose }, [onClose]);
  return (
    <Modal isVisible={isVisible} onClose={onClose} primaryAction={close} variant="popup">
      <Box alignItems="center" paddingBottom="lg" paddingHorizontal="lg">
        <KitText accessibilityRole="header" align="center" type="text6">
          Unexpected Error
        </KitText>
        <KitText align="center" marginTop="sm" type="text9">
          {`Error: ${type}`}
        </KitText>
        <KitText align="center" color={Color.secondaryText} marginTop="sm" type="text9">
          {message}
        </KitText>
      </Box>
    </Modal>
  );
}
