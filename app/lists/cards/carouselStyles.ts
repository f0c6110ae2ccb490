// Layout of a titled strip of mini cards: an item's related items, and the video player's playlist.
import { StyleSheet } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';

const { cardSpacing } = Metrics;

/** Visible space before the first and after the last slide. */
export const inset = 15;

/** Visible space between two slides. */
export const slideGap = 15;

/** How much narrower than half the view a slide is, so that the next one shows. */
export const slideHintWidth = 20;

/** A mini card has its own margins inside its slide, so the strip adds only what is missing. */
export function getStripLayout(viewWidth: number) {
  const slideWidth = viewWidth / 2 - slideHintWidth;
  const slideMargin = slideGap - 2 * cardSpacing;
  return { slideWidth, slideMargin, padding: inset - cardSpacing, snapInterval: slideWidth + slideMargin };
}

export const carouselStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    container: { marginVertical: 30 },
    title: {
      ...getFontStyleForWeight(Fonts.weight.bold),
      fontSize: Fonts.size.small,
      color: text.secondary,
      marginHorizontal: inset,
      marginBottom: 10,
      backgroundColor: Colors.TRANSPARENT,
    },
  });
