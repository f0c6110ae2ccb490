// The step that invites a new member to sign in.
import { StyleSheet, View } from 'react-native';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import type { ScreenNavigation } from '@/app/navigation/containerProps';
import { navigateToScreen } from '@/app/navigation/openContent';
import { CreateProfileCtaScreen, SkipForNow } from '@/app/profile/CreateProfileCtaScreen';
import { ProfileCreationSource } from '@/app/profile/names';
import { setCreateProfileInProgress } from '@/app/profile/profile';
import { clearCreateProfileSource, setCreateProfileSource } from '@/app/profile/user';
import { Analytics } from '@/app/shell/analytics';
import { AnalyticsEventNames } from '@/app/shell/analyticsEvents';
import { featureFlags } from '@/app/shell/flags';
import { useAppDispatch, useAppSelector } from '@/app/shell/hooks';
import { OnboardingNavButton } from '@/app/tenant/campus/OnboardingNavButton';
import { onboardingStepStyles } from '@/app/tenant/campus/onboardingStepStyles';
import { shouldShowMyGiving } from '@/app/tenant/entitlements';
import type { OnboardingStep } from '@/app/tenant/onboardingStep';
import { completeOnboarding } from '@/app/tenant/submitOnboarding';

interface Props extends Partial<OnboardingStep> {
  navigation: ScreenNavigation;
}

const isRefreshed = featureFlags.APP_UI_REFRESH();

export function CreateProfileCtaContainer({ screens, screenIndex, isFinalScreen = true, navigation }: Props) {
  const dispatch = useAppDispatch();
  const appPrimaryColor = useAppSelector(getAppPrimaryColor);
  const isMyGivingEnabled = useAppSelector(shouldShowMyGiving);

  const confirm = () => {
    navigateToScreen(navigation, 'SignInModal');
    dispatch(setCreateProfileInProgress());
    dispatch(setCreateProfileSource(ProfileCreationSource.PROFILE_ONBOARDING));
    Analytics.saveEvent({ event: AnalyticsEventNames.CreateProfileConfirm });
  };
  const skip = () => {
    void dispatch(completeOnboarding(isFinalScreen));
    dispatch(clearCreateProfileSource());
    Analytics.saveEvent({ event: AnalyticsEventNames.CreateProfileSkip });
  };

  return (
    <View
      style={[onboardingStepStyles.container, onboardingStepStyles.fullScreenContainer]}
      testID="createProfileCtaScreen"
    >
      <View style={styles.page}>
        <CreateProfileCtaScreen
          onConfirm={confirm}
          onSkip={skip}
          appPrimaryColor={appPrimaryColor}
          isMyGivingEnabled={isMyGivingEnabled}
        />
      </View>
      <OnboardingNavButton
        screens={screens}
        screenIndex={screenIndex}
        hideScrollGradient
        hideButton={!isRefreshed}
        submitButtonText="CREATE PROFILE"
        onPressNext={confirm}
        appPrimaryColor={appPrimaryColor}
      />
      {isRefreshed && <SkipForNow onPress={skip} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
