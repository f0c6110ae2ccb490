// Matches the status bar's style to the title bar below it.

import { shadeColor } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';
import { setStatusBar } from '@/platform/appearance';
import { DeviceUtil } from '@/platform/device';
import type { Settings } from './settings';

/** Android's bar is a shade darker. On newer versions the app shows through, so the icons' color is set too. */
export function matchStatusBar(settings: Settings, titleBarColor: string | undefined, isDarkMode = false) {
  const color = titleBarColor && DeviceUtil.os === 'android' ? shadeColor(titleBarColor, -12) : titleBarColor;
  const isDark = isDarkMode || settings.get('ui.titlebar.theme') === 'dark';
  setStatusBar({ color: color || Colors.GREY_DARK_100, style: isDark ? 'light' : 'dark' });
}
