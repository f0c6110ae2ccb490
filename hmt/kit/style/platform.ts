// Which system's look the kit has. In a browser it is that of the simulated phone.
import { DeviceUtil } from '@/platform/device';

export const isIos = () => DeviceUtil.os === 'ios';
export const isAndroid = () => DeviceUtil.os === 'android';
