// Shared styles of the onboarding steps.
import { StyleSheet } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { isIPhoneX } from '@/app/design/tokens/notch';
import { DeviceUtil } from '@/platform/device';

export const LIST_MARGIN_HORIZONTAL = 16;

const sideMargin = featureFlags.APP_UI_REFRESH() ? LIST_MARGIN_HORIZONTAL : 0;

export const onboardingStepStyles = StyleSheet.create({
  container: {
    flex: 1,
    marginTop: DeviceUtil.os === 'ios' ? 64 : 0,
    marginBottom: isIPhoneX ? 34 : 10,
    marginHorizontal: sideMargin,
  },
  fullScreenContainer: { marginTop: 0 },
  /** Rows run from edge to edge. */
  listContainer: { flex: 1, marginHorizontal: -sideMargin },
});
