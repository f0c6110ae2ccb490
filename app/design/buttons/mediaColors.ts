import { featureFlags } from '@/app/core/config/flags';
import { Colors } from '@/app/design/tokens/colors';

/**
 * A media button's colors: dark on light, or light on dark in an app that doesn't track playback progress.
 */
export const mediaColors = featureFlags.VIDEO_SMART_PLAYBACK()
  ? { glyph: Colors.BLACK, line: Colors.WHITE_ALPHA_80, backdrop: Colors.WHITE_ALPHA_80 }
  : { glyph: Colors.WHITE, line: Colors.WHITE_ALPHA_40, backdrop: Colors.BLACK_ALPHA_80 };
