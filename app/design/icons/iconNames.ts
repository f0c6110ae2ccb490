// Resolves an icon name, from code or from a church's content, to a glyph and a font family.
import { featureFlags } from '@/app/core/config/flags';
import { alternateFontFamily, fontFamily, type IconFamily, uiFontFamily } from './glyphs';
import { IconType } from './iconType';

/** Content names some icons by their former files: "calendar-1.png". */
export function glyphNameOf(name: string, isReskinEnabled: boolean): string {
  if (name === 'custom-youtube' && isReskinEnabled && featureFlags.YOUTUBE_MITIGATIONS()) return '';
  const end = name.lastIndexOf('.');
  return end > 0 ? name.slice(0, end) : name;
}

export function familyOf(iconType?: string, filled?: boolean): IconFamily {
  if (iconType === IconType.UI) return uiFontFamily;
  return filled ? alternateFontFamily : fontFamily;
}
