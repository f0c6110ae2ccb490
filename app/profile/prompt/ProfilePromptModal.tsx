// The route of the profile prompt. The profile screen has already counted this showing.
import { useIsFocused } from '@react-navigation/native';
import { Analytics } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import type { ModalProps } from '@/app/core/lazy/lazyModal';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { useThrottled } from '@/app/navigation/headers/useThrottled';
import { navigationService } from '@/app/navigation/navigationService';
import { SIGN_IN_MODAL } from '@/app/profile/identity/routes';
import {
  clearCreateProfileSource,
  getProfilePromptShownTimes,
  MaxTimesShowProfile,
} from '@/app/profile/user';
import { ProfilePrompt } from './ProfilePrompt';

export function ProfilePromptModal({ navigation }: ModalProps) {
  const dispatch = useAppDispatch();
  const isLastShowing = useAppSelector(getProfilePromptShownTimes) >= MaxTimesShowProfile;

  const onContinue = useThrottled(() => {
    Analytics.saveEvent({ event: AnalyticsEventNames.ProfilePromptClickCreateProfile });
    navigation.goBack();
    navigationService.navigate(SIGN_IN_MODAL);
  });
  const onSkip = useThrottled(() => {
    Analytics.saveEvent({ event: AnalyticsEventNames.ProfilePromptClickSkipForNow });
    dispatch(clearCreateProfileSource());
    navigation.goBack();
  });

  return (
    <ProfilePrompt
      appPrimaryColor={useAppSelector(getAppPrimaryColor)}
      message={isLastShowing ? "Don't remind me again" : undefined}
      onContinue={onContinue}
      onSkip={onSkip}
      // A native modal covers every route, so it must go as soon as its own is left.
      visible={useIsFocused()}
    />
  );
}
