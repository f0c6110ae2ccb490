import { StyleSheet } from 'react-native';
import { isIPhoneX } from '@/app/design/tokens/notch';
import { DeviceUtil } from '@/platform/device';
import { bannerStyles } from './Banner';

const belowHeader = DeviceUtil.os === 'android' ? 56 : isIPhoneX ? 88 : 64;

/** A banner that stands right below the header, whatever screen is shown. */
export const topBannerStyles = StyleSheet.create({
  ...bannerStyles,
  touchableContainer: { ...bannerStyles.touchableContainer, flexDirection: 'column', top: belowHeader },
});
