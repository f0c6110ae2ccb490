// Detects iPhones with a notch from the window size.
import { Dimensions } from 'react-native';
import { DeviceUtil } from '@/platform/device';

const notched = ['375x812', '414x896', '390x844', '428x926', '393x852', '430x932'];
const { width, height } = Dimensions.get('window');

export const isIPhoneX = DeviceUtil.os === 'ios' && notched.includes(`${width}x${height}`);
