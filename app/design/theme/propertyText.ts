// The text of an item's properties.
import { featureFlags } from '../../shell/flags';
import { Colors } from '../tokens/colors';
import { getFontStyleForWeight } from '../tokens/fontStyles';
import { Fonts } from '../tokens/fonts';
import type { Theme } from './theme';

export const propertyTextStyles = ({ themeColors }: Theme) => ({
  textLegacy: { fontSize: 17, color: Colors.BLACK },
  text: {
    ...getFontStyleForWeight(Fonts.weight.bold),
    fontSize: Fonts.size.normal,
    color: featureFlags.DARK_MODE() ? themeColors.text.secondary : Colors.GREY_DARK_200,
  },
});
