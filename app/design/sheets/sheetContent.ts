import { isIPhoneX } from '@/app/design/tokens/notch';
import { DeviceUtil } from '@/platform/device';

/** Keeps a sheet's last line clear of the bottom edge and the tab bar. */
export const sheetContentStyle = { paddingBottom: DeviceUtil.os === 'android' || isIPhoneX ? 85 : 65 };
