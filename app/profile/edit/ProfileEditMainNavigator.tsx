// The profile editor: a modal with a stack of its own, and the popup that follows a save on any of its screens.
import { createStackNavigator } from '@react-navigation/stack';
import { useLayoutEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { PopupEditSuccess } from '@/app/design/popups/PopupEditSuccess';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { closeModal, getModalStep, returnToFirstModalStep } from '@/app/navigation/modalSteps';
import {
  closeProfileEditSuccessModal,
  getEditSuccessModalShouldNavigateBack,
  getEditSuccessModalVisible,
  resetProfileEditModals,
  resetSuccessModalShouldNavigateBack,
} from '@/app/profile/modal';
import { EditBirthDate } from './EditBirthDate';
import { EditMailingAddress } from './EditMailingAddress';
import { ProfileEditMain } from './ProfileEditMain';
import { useEditorStack } from './useEditorStack';

const Stack = createStackNavigator();

export const ProfileEditMainNavigator = () => (
  <>
    <Stack.Navigator screenOptions={useEditorStack()}>
      <Stack.Screen name="ProfileEditMain" component={ProfileEditMain} />
      <Stack.Screen name="EditMailingAddress" component={EditMailingAddress} />
      <Stack.Screen name="EditBirthDate" component={EditBirthDate} />
    </Stack.Navigator>
    <SuccessPopup />
  </>
);

function SuccessPopup() {
  const dispatch = useAppDispatch();
  const visible = useAppSelector(getEditSuccessModalVisible);
  const shouldNavigateBack = useAppSelector(getEditSuccessModalShouldNavigateBack);

  useLayoutEffect(() => {
    dispatch(resetProfileEditModals());
  }, [dispatch]);

  function confirm() {
    // The popup can still be pressed while it slides out, and a second "OK" would close the editor too.
    if (!visible) return;
    dispatch(closeProfileEditSuccessModal());
    if (!shouldNavigateBack) dispatch(resetSuccessModalShouldNavigateBack());
    else if (getModalStep('ProfileEdit') === 'ProfileEditMain') closeModal('ProfileEdit');
    else returnToFirstModalStep('ProfileEdit');
  }

  return (
    <PopupEditSuccess appPrimaryColor={useAppSelector(getAppPrimaryColor)} onOK={confirm} visible={visible} />
  );
}
