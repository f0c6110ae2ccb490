import { AppConfig } from '@/hmt/core/host/AppConfig';
import { useCurrentUser, useIsProfileSyncing } from '@/hmt/core/records/currentUser';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleStore } from '@/hmt/core/store/context';
import { useErrorNotification, useSuccessNotification } from '@/hmt/core/store/notification';
import { UpdateEmailModal } from '@/hmt/groups/messages/UpdateEmailModal';
import { listToCsv } from '@/hmt/kit/format/listToCsv';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useModal } from '@/hmt/kit/modal/useModal';
import { useNavigation } from '@/hmt/kit/navigation/hooks';
import { ProfileSyncingPopup } from '@/hmt/kit/shell/ProfileSyncingPopup';
import { useIsMounted } from '@/lib/hooks/useIsMounted';
import { TOAST_OFFSET } from './actionBarHeight';
import { selectedItemsSelectors } from './publicNeedsState';
import { signUpForPublicNeeds } from './publicNeedThunks';
import { PublicNeedRoute } from './routes';

/** Long enough for several names, in milliseconds. */
const TOAST_DURATION = 7500;

/** The caller renders the two modals. */
export function useSignupForPublicNeeds() {
  const store = useModuleStore();
  const user = useCurrentUser();
  const isSyncing = useIsProfileSyncing();
  const navigation = useNavigation();
  const showError = useErrorNotification();
  const showSuccess = useSuccessNotification();
  const isMounted = useIsMounted();
  const emailModal = useModal(UpdateEmailModal);
  const profileSyncingModal = useModal(ProfileSyncingPopup);
  const [signUp, isPending] = useSubmit(useBoundAction(signUpForPublicNeeds), {
    bottomOffset: TOAST_OFFSET,
    onSuccess({ missed }) {
      // By then the user may be in another tab, or have left the review, which has the button that calls this.
      if (isMounted.current && navigation.isFocused()) navigation.navigate(PublicNeedRoute.PublicNeedSuccess);
      else if (!missed.length) showSuccess("You're signed up!");
      if (!missed.length) return;
      const verb = missed.length === 1 ? 'has' : 'have';
      const options = { duration: TOAST_DURATION, bottomOffset: TOAST_OFFSET };
      showError(`${listToCsv(missed)} ${verb} already been taken`, options);
    },
  });

  function onSignup() {
    if (isSyncing) return void profileSyncingModal.open();
    if (!user) return AppConfig.navigateToSignIn();
    const itemIds = selectedItemsSelectors.selectedIds(store.getState());
    if (user.email) return void signUp(itemIds);
    void emailModal.open({
      message: 'In order to complete signing up, you need to add an email address to your profile.',
      onSave: () => void signUp(itemIds),
    });
  }
  return { onSignup, isPending, emailModal, profileSyncingModal };
}
