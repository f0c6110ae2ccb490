// Lazy-loads the church finder, which most launches don't need.
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { lazyModal, type ModalProps } from '@/app/core/lazy/lazyModal';
import { useAppDispatch } from '@/app/core/store/hooks';
import { cancelAppendingTenant } from './findChurch';

export const Finder = lazyModal(async () => (await import('./Onboarding')).Onboarding);

/** Every way back cancels adding the church, even before the screen has loaded. */
export function OnboardingModal(props: ModalProps) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // Not when the screens are built anew, since then a church has been found.
  useEffect(
    () => navigation.addListener('beforeRemove', () => void dispatch(cancelAppendingTenant())),
    [dispatch, navigation],
  );
  return <Finder {...props} />;
}
