// One-time cue that points new users to the first tab's profile button.
import { StyleSheet, type ViewProps } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import { Cue } from '@/app/design/cues/Cue';
import { ProfileCueText, ProfileMyGivingCueText } from '@/app/design/cues/cueTexts';
import { getIsOnTabs, getIsRootTab } from '@/app/navigation/navigation';
import { getHasSeenCueInCurrentSession, setHasSeenCueInCurrentSession } from '@/app/profile/profile';
import {
  getHasSeenProfileCue,
  getHasSeenProfileFeatureCue,
  setHasSeenProfileCue,
  setHasSeenProfileFeatureCue,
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
  const isProfileDue = !useAppSelector(getHasSeenProfileCue);
  const isFeatureDue = !useAppSelector(getHasSeenProfileFeatureCue) && hasGiving;
  const hasSeenCue = useAppSelector(getHasSeenCueInCurrentSession);
  // The cue asks to sign in, which a user may already have done during the onboarding.
  const isMember = useAppSelector(isSignedIn);
  const isOnFirstScreen = useAppSelector(state => getIsRootTab(state) && getIsOnTabs(state));
  const isBehindPopup = useAppSelector(isDarkModeWhatsNewModalVisible);

  const dismiss = () => {
    dispatch(setHasSeenCueInCurrentSession());
    if (isProfileDue) dispatch(setHasSeenProfileCue());
    else if (isFeatureDue) dispatch(setHasSeenProfileFeatureCue());
  };
  useTimeout(dismiss, shownFor, (isProfileDue || isFeatureDue) && !isBehindPopup);

  if (!isProfileDue || hasSeenCue || isMember || !isOnFirstScreen || isBehindPopup) return null;
  return (
    <Cue onPress={dismiss} style={[styles.cue, { top: top + (DeviceUtil.os === 'ios' ? 40 : 50) }]}>
      {hasGiving ? <ProfileMyGivingCueText /> : <ProfileCueText />}
    </Cue>
  );
}

const styles = StyleSheet.create({ cue: { position: 'absolute', right: 10, maxWidth: 190 } });
