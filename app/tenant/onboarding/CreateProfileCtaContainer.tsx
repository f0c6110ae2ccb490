// The step that invites a new member to sign in.
import { StyleSheet, View } from 'react-native';
import { getAppPrimaryColor } from '../../design/theme/themeSlice';
import type { ScreenNavigation } from '../../navigation/containerProps';
import { navigateToScreen } from '../../navigation/openContent';
import { CreateProfileCtaScreen, SkipForNow } from '../../profile/CreateProfileCtaScreen';
import { ProfileCreationSource } from '../../profile/names';
import { setCreateProfileInProgress } from '../../profile/profile';
import { clearCreateProfileSource, setCreateProfileSource } from '../../profile/user';
import { Analytics } from '../../shell/analytics';
import { AnalyticsEventNames } from '../../shell/analyticsEvents';
import { featureFlags } from '../../shell/flags';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import { OnboardingNavButton } from '../campus/OnboardingNavButton';
import { onboardingStepStyles } from '../campus/onboardingStepStyles';
import { shouldShowMyGiving } from '../entitlements';
import type { OnboardingStep } from '../onboardingStep';
import { completeOnboarding } from '../submitOnboarding';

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
