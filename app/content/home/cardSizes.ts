// The width of a home card and the height of its picture, from the window's width at start-up.
import { Metrics } from '@/app/design/tokens/metrics';
import { CardType } from './cards/cardProps';
import type { Card } from './cardsSlice';

/**
 * Read once when the module loads, so the sizes below are constants and do not follow a later
 * change of the window.
 */
const { fullWidth, cardSpacing, ratio4to3, ratio16to9, ratio12to5 } = Metrics;

export const FULLWIDTH = fullWidth;
/**
 * The ratios are factors from width to height, so each height must be derived from the width of
 * the same group.
 */
export const FULLWIDTH_HEIGHT = FULLWIDTH * ratio4to3;
export const FULLWIDTH_HEIGHT_169 = FULLWIDTH * ratio16to9;
export const FULLWIDTH_HEIGHT_125 = FULLWIDTH * ratio12to5;

/**
 * The spacing is taken off on both sides: a full width of 400 with a spacing of 10 would leave
 * 380.
 */
export const GENERIC_WIDTH = FULLWIDTH - 2 * cardSpacing;
export const GENERIC_HEIGHT = GENERIC_WIDTH * ratio4to3;
export const GENERIC_HEIGHT_169 = GENERIC_WIDTH * ratio16to9;
export const GENERIC_HEIGHT_125 = GENERIC_WIDTH * ratio12to5;

export function isFullwidthCard(card: Card | null, force = false): boolean {
  // Checked first so that `force` cannot make a missing card full width.
  if (!card) return false;
  const { preferredCardType: type, featured } = card;
  return force || type === CardType.SPECIAL || type === CardType.INTRO || Boolean(featured);
}

export const getCardWidth = (card: Card | null, force?: boolean) =>
  isFullwidthCard(card, force) ? FULLWIDTH : GENERIC_WIDTH;

export function getCardHeight(card: Card | null, force?: boolean): number {
  const isFull = isFullwidthCard(card, force);
  // Video wins over audio when a card has both. The mere presence of the property decides, even
  // without a URL in it. A missing card gets the generic height.
  if (card?.videoProperty) return isFull ? FULLWIDTH_HEIGHT_169 : GENERIC_HEIGHT_169;
  if (card?.audioProperty) return isFull ? FULLWIDTH_HEIGHT_125 : GENERIC_HEIGHT_125;
  return isFull ? FULLWIDTH_HEIGHT : GENERIC_HEIGHT;
}
