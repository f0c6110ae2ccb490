// Selectors for the church's colors. A value that can't be parsed as a color counts as disabled.

import { supportedFeatures } from '@/app/core/config/capabilities';
import { getReadableForegroundColor, readColor } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';
import { getSetting, type Settings, warnOfFaultyRow } from './settings';

export function getColorSetting(settings: Settings, key: string): string | undefined {
  const typed = getSetting(settings, key);
  if (!typed) return undefined;
  const color = readColor(String(typed));
  if (color) return color;
  const row = settings.getObject(key);
  if (row) warnOfFaultyRow(row, `is no colour: "${typed}"`);
  return undefined;
}

/** `isLarge`: for large texts and areas, which need less contrast. */
export function getPrimaryColor(settings: Settings, isDarkMode = false, isLarge = false): string {
  const primary = getColorSetting(settings, 'ui.color.primary') ?? Colors.BLUE;
  if (!isDarkMode || !supportedFeatures.DARK_MODE()) return primary;
  return (
    getColorSetting(settings, 'ui.color.primary.dark') ??
    getReadableForegroundColor({
      lightForegroundColor: primary,
      darkBackgroundColor: Colors.BLUE_GREY_DARK_325,
      greyscaleFallbackColor: isLarge ? Colors.BLUE_GREY_DARK_145 : Colors.BLUE_GREY_LIGHT_220,
      isLarge,
    })
  );
}

export const getTitleBarFontColor = (settings: Settings, fallback: string = Colors.WHITE): string =>
  getSetting(settings, 'ui.titlebar.font.color', fallback);

/** Whether its row is switched on or not. */
export const getSeparatorColor = (settings: Settings) => settings.get('ui.color.separator') as string;
