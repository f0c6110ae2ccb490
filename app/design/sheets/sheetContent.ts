import { isIPhoneX } from '@/app/design/tokens/notch';
import { DeviceUtil } from '@/platform/device';

/** Keeps the last line off the phone's lower edge and off the tabs. */
export const sheetContentStyle = { paddingBottom: DeviceUtil.os === 'android' || isIPhoneX ? 85 : 65 };
