// Onboarding step that invites the user to sign in.
import { StyleSheet, View } from 'react-native';
import { Analytics } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { featureFlags } from '@/app/core/config/flags';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { useIsGivingStatementsSupported } from '@/app/giving/statements/useIsGivingStatementsSupported';
import { OnboardingNavButton } from '@/app/lifecycle/campus/OnboardingNavButton';
import { onboardingStepStyles } from '@/app/lifecycle/campus/onboardingStepStyles';
import { navigateToScreen } from '@/app/navigation/openContent';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { CreateProfileCtaScreen, SkipForNow } from '@/app/profile/CreateProfileCtaScreen';
import { ProfileCreationSource } from '@/app/profile/names';
import { setCreateProfileInProgress } from '@/app/profile/profile';
import { clearCreateProfileSource, setCreateProfileSource } from '@/app/profile/user';
import { shouldShowMyGiving, shouldShowMyList } from '@/app/tenant/entitlements';
import type { OnboardingStep } from './onboardingStep';
import { completeOnboarding } from './submitOnboarding';

interface Props extends Partial<OnboardingStep> {
  navigation: ScreenNavigation;
}

const isRefreshed = featureFlags.APP_UI_REFRESH();

export function CreateProfileCtaContainer({ screens, screenIndex, isFinalScreen = true, navigation }: Props) {
  const dispatch = useAppDispatch();
  const appPrimaryColor = useAppSelector(getAppPrimaryColor);
  const isMyGivingEnabled = useAppSelector(shouldShowMyGiving);
  const isMyListEnabled = useAppSelector(shouldShowMyList);
  const isGivingStatementsSupported = useIsGivingStatementsSupported();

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
          isMyListEnabled={isMyListEnabled}
          isGivingStatementsSupported={isGivingStatementsSupported}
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
