// Text styles for an item's properties.

import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import type { Theme } from './theme';

export const propertyTextStyles = ({ themeColors }: Theme) => ({
  textLegacy: { fontSize: 17, color: Colors.BLACK },
  text: {
    ...getFontStyleForWeight(Fonts.weight.bold),
    fontSize: Fonts.size.normal,
    color: themeColors.text.secondary,
  },
});
