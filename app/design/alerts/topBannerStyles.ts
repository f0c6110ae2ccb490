import { StyleSheet } from 'react-native';
import { isIPhoneX } from '@/app/design/tokens/notch';
import { DeviceUtil } from '@/platform/device';
import { bannerStyles } from './Banner';

const belowHeader = DeviceUtil.os === 'android' ? 56 : isIPhoneX ? 88 : 64;

/** Styles of a banner right below the header, on any screen. */
export const topBannerStyles = StyleSheet.create({
  ...bannerStyles,
  touchableContainer: { ...bannerStyles.touchableContainer, flexDirection: 'column', top: belowHeader },
});
