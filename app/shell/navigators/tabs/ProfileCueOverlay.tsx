// One-time cue that points new users to the first tab's profile button.
import { StyleSheet, type ViewProps } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import { Cue } from '@/app/design/cues/Cue';
import {
  ProfileCueText,
  ProfileFeatureGSCueText,
  ProfileMyGivingCueText,
  ProfileMyGivingGSCueText,
} from '@/app/design/cues/cueTexts';
import { useIsGivingStatementsSupported } from '@/app/giving/statements/useIsGivingStatementsSupported';
import { getIsOnTabs, getIsRootTab } from '@/app/navigation/navigation';
import { getHasSeenCueInCurrentSession, setHasSeenCueInCurrentSession } from '@/app/profile/profile';
import {
  getHasSeenProfileCue,
  getHasSeenProfileFeatureCue,
  getHasSeenProfileFeatureGSCue,
  setHasSeenProfileCue,
  setHasSeenProfileFeatureCue,
  setHasSeenProfileFeatureGSCue,
} from '@/app/profile/user';
import { isDarkModeWhatsNewModalVisible } from '@/app/settings/darkMode/isDarkModeWhatsNewModalVisible';
import { shouldShowMyGiving } from '@/app/tenant/entitlements';
import { useTimeout } from '@/lib/hooks/useTimeout';
import { DeviceUtil } from '@/platform/device';
import { useSafeArea } from '@/platform/ui/safeArea';

const shownFor = 5000;

/** Props for a view around the tabs: a drag closes the cue, which would cover what a pull on Home reveals. */
export function useCloseProfileCueOnDrag(isProfileEnabled: boolean): ViewProps {
  const dispatch = useAppDispatch();
  const isDue = useAppSelector(
    state => !getHasSeenProfileCue(state) && !getHasSeenCueInCurrentSession(state),
  );
  if (!isProfileEnabled || !isDue) return {};
  return {
    onMoveShouldSetResponderCapture() {
      dispatch(setHasSeenCueInCurrentSession());
      return false;
    },
  };
}

export function ProfileCueOverlay() {
  const dispatch = useAppDispatch();
  const { top } = useSafeArea();
  const hasGiving = useAppSelector(shouldShowMyGiving);
  const hasStatements = useIsGivingStatementsSupported() && hasGiving;
  const isProfileDue = !useAppSelector(getHasSeenProfileCue);
  const isFeatureDue = !useAppSelector(getHasSeenProfileFeatureCue) && hasGiving;
  const isStatementsDue = !useAppSelector(getHasSeenProfileFeatureGSCue) && hasStatements;
  const hasSeenCue = useAppSelector(getHasSeenCueInCurrentSession);
  // The cue asks to sign in, which a user may already have done during the onboarding.
  const isMember = useAppSelector(isSignedIn);
  const isOnFirstScreen = useAppSelector(state => getIsRootTab(state) && getIsOnTabs(state));
  const isBehindPopup = useAppSelector(isDarkModeWhatsNewModalVisible);

  const dismiss = () => {
    dispatch(setHasSeenCueInCurrentSession());
    if (isProfileDue) dispatch(setHasSeenProfileCue());
    else if (isFeatureDue) dispatch(setHasSeenProfileFeatureCue());
    else if (isStatementsDue) dispatch(setHasSeenProfileFeatureGSCue());
  };
  useTimeout(dismiss, shownFor, (isProfileDue || isFeatureDue || isStatementsDue) && !isBehindPopup);

  const isShown = isProfileDue ? !isMember : isStatementsDue;
  if (!isShown || hasSeenCue || !isOnFirstScreen || isBehindPopup) return null;
  return (
    <Cue onPress={dismiss} style={[styles.cue, { top: top + (DeviceUtil.os === 'ios' ? 40 : 50) }]}>
      {isProfileDue ? <ProfileText {...{ hasGiving, hasStatements }} /> : <ProfileFeatureGSCueText />}
    </Cue>
  );
}

function ProfileText({ hasGiving, hasStatements }: { hasGiving: boolean; hasStatements: boolean }) {
  if (hasStatements) return <ProfileMyGivingGSCueText />;
  return hasGiving ? <ProfileMyGivingCueText /> : <ProfileCueText />;
}

const styles = StyleSheet.create({ cue: { position: 'absolute', right: 10, maxWidth: 190 } });
