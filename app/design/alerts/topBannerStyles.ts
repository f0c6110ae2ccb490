import { StyleSheet } from 'react-native';
import { DeviceUtil } from '../../../platform/device';
import { isIPhoneX } from '../tokens/notch';
import { bannerStyles } from './Banner';

const belowHeader = DeviceUtil.os === 'android' ? 56 : isIPhoneX ? 88 : 64;

/** A banner that stands right below the header, whatever screen is shown. */
export const topBannerStyles = StyleSheet.create({
  ...bannerStyles,
  touchableContainer: { ...bannerStyles.touchableContainer, flexDirection: 'column', top: belowHeader },
});
