// Selectors for what a home card displays. Each has a default for a uuid without a card. They load at start-up
// with whatever saga imports them, so `getDate`, which needs luxon, is in `getCardPropsSelector`.
import { createSelector, weakMapMemoize } from '@reduxjs/toolkit';
import { truncateText } from '@/app/content/shortText';
import type { RootState } from '@/app/core/store/state';
import { Metrics } from '@/app/design/tokens/metrics';
import type { BookmarkInputs } from '@/app/giving/bookmarks/bookmarkInputs';
import { MediaStatus } from '@/app/media/kinds';
import * as sizes from './cardSizes';
import { CardType } from './cards/cardProps';
import type { Card } from './cardsSlice';
import { getRelativeTimestamp } from './getRelativeTimestamp';

/**
 * Asks for the `dhs` slice alone, so a caller can pass the whole root state or just an object with
 * that slice.
 */
type State = Pick<RootState, 'dhs'>;

export const getDhs = (state: State) => state.dhs;
export const getCardsRaw = (state: State) => state.dhs.cards;

/**
 * `Object.values` makes a new array, so sorting in place leaves the store untouched. The sort is
 * stable: positions 2, 2, 1 loaded as c, b, z come out as z, c, b. The result is kept until the
 * `cards` object is replaced, so callers share one array and must not change it.
 */
export const getCards = createSelector(getCardsRaw, cards =>
  Object.values(cards).sort((a, b) => a.position - b.position),
);

/**
 * Maps uuid to subtitle. `flatMap` drops a card with no subtitle by giving an empty list for it,
 * so a lookup for such a card yields undefined rather than an empty text.
 */
export const getCardSubtitles = createSelector(getCards, cards =>
  Object.fromEntries(cards.flatMap(({ uuid, subtitle }) => (subtitle ? [[uuid, subtitle] as const] : []))),
);

/**
 * An unknown uuid reads as undefined from the record, and `??` turns that into the null which the
 * functions taking a card expect.
 */
export const getCardByUuid = (state: State, uuid: string): Card | null => getCardsRaw(state)[uuid] ?? null;

/** A missing card or an empty value gives the fallback. */
const select =
  <Value, Fallback>(read: (card: Card) => Value, fallback: Fallback) =>
  (state: State, uuid: string): NonNullable<Value> | Fallback => {
    const card = getCardByUuid(state, uuid);
    // `||` rather than `??`, so 0, false and an empty text also give way to the fallback. An empty
    // array or object is truthy and passes through. `read` runs only when there is a card, so it
    // needs no null check of its own.
    return (card && read(card)) || fallback;
  };

const selectText = (read: (card: Card) => string | null | undefined) => select(read, '');
/**
 * Turns any truthy value into true, so a `featured` of 1 gives true and callers get a real
 * boolean.
 */
const selectFlag = (read: (card: Card) => unknown) => select(card => Boolean(read(card)), false);

export const getPreferredCardTypeFromCard = select(card => card.preferredCardType, CardType.DEFAULT);
export const getTitleFromCard = selectText(card => card.title);
export const getSubtitleFromCard = selectText(card => card.subtitle);
export const getSummaryTextFromCard = selectText(card => card.summaryText);
export const getFeaturedFromCard = selectFlag(card => card.featured);
export const getFeaturedLabelFromCard = select(card => card.featuredLabel, null);
/**
 * The fallback 0 stands for "no time", for which `getRelativeTimestamp` gives an empty text.
 */
export const getPublishedTimeFromCard = select(card => card.publishedTime, 0);
export const getImageUrlFromCard = selectText(card => card.imageUrl);
export const getContainerImageUrlFromCard = selectText(card => card.containerImageUrl);
export const getCardKeyMetrics = select(card => card.keyMetrics, null);

/**
 * Null also for a video whose status has not been set yet, not just for a card without a video.
 */
export const getVideoStatusFromCard = select(card => card.videoProperty?.status, null);
export const getVideoUrlFromCard = selectText(card => card.videoProperty?.videoUrl);
export const getVideoThumbnailUrlFromCard = selectText(card => card.videoProperty?.thumbnailUrl);

export const getAudioUrlFromCard = selectText(card => card.audioProperty?.url);
/** For as long as the player says nothing about it. */
export const getIdleAudioStatus = select(card => card.audioProperty && MediaStatus.READY, null);

const isEvent = (card: Card | null) => card?.preferredCardType === CardType.EVENT;

/**
 * Not limited to events, so whoever shows the timeframe has to check the card's type, as `Body`
 * does.
 */
export const getTimeframeFromCard = select(card => card.timeframe, null);
export const getEventLocation = selectText(card => (isEvent(card) ? card.eventLocation : ''));

/**
 * Reads the clock on each call and is not memoized, so the label moves from 'UPCOMING EVENT' to
 * 'EVENT' only when something calls it again after the start. At the exact start time it is
 * already 'EVENT', and it stays so after the end, since `end_time` is not looked at.
 */
export function getEventLabel(state: State, uuid: string, hide = false): string {
  const card = getCardByUuid(state, uuid);
  if (hide || !isEvent(card) || !card?.timeframe) return '';
  return Date.now() < card.timeframe.start_time ? 'UPCOMING EVENT' : 'EVENT';
}

/**
 * Special and intro cards have an action even without a text of their own, so they fall back to
 * 'VIEW'. An impact card has one only if it brings a text: undefined becomes an empty text through
 * `selectText`, and `Body` then leaves the button out. Other types ignore the text they carry.
 */
export const getCallToActionText = selectText(({ preferredCardType: type, callToActionText: text }) => {
  if (type === CardType.SPECIAL || type === CardType.INTRO) return (text || 'View').toUpperCase();
  return type === CardType.IMPACT ? text?.toUpperCase() : '';
});

/** The preview picture. An event falls back to the church's only with `placeholder` set. */
export function getThumbnailUrlFromCard(
  state: State,
  uuid: string,
  churchImage: string,
  placeholder = false,
): string {
  const image = getImageUrlFromCard(state, uuid);
  const thumbnail = getVideoThumbnailUrlFromCard(state, uuid);
  const containerImage = getContainerImageUrlFromCard(state, uuid);
  const type = getPreferredCardTypeFromCard(state, uuid);
  // The type is checked before the audio rule, so an event with a recording still follows this
  // line. The container image is left out even when there is one.
  if (type === CardType.EVENT) return image || thumbnail || (placeholder ? churchImage : '');
  // Neither the video thumbnail nor the church's picture is used here, so the result can be empty.
  if (type === CardType.IMPACT) return image || containerImage;
  // Audio without a video shows its own image or none at all. With both URLs present the card
  // counts as a video and goes on to the full chain below.
  if (getAudioUrlFromCard(state, uuid) && !getVideoUrlFromCard(state, uuid)) return image;
  return image || thumbnail || containerImage || churchImage;
}

export const getSharingPropertiesFromCard = select(card => card.sharingProperties, null);
/**
 * Tests for presence, not content: an empty array still makes the card sharable.
 */
export const getSharable = selectFlag(card => card.sharingProperties);

export const getShowProperties = select(card => card.showProperties, null);

/**
 * Hides a part only on an explicit `false`. A missing card, missing properties, an absent name and
 * even 0 all count as shown, so new names are visible by default.
 */
const isShown = (name: string) => (state: State, uuid: string) =>
  getShowProperties(state, uuid)?.[name] !== false;

export const getShowCategory = isShown('category');
export const getShowPublishedTime = isShown('published_time');
export const getShowTitle = isShown('title');
export const getShowKeyMetrics = isShown('key_metrics');

/**
 * Upper-cased before it is cut, so 'Twelve_chars thenmoretext' becomes 'TWELVE_CHARS...'.
 */
export const getTabDisplayName = selectText(card =>
  truncateText(card.tabName?.toUpperCase(), Metrics.cardCategoryMaxTextLength),
);

/**
 * A featured card shows no age, even if its published time is set to be shown.
 */
export const getCardAge = (state: State, uuid: string) =>
  getFeaturedFromCard(state, uuid) || !getShowPublishedTime(state, uuid)
    ? ''
    : getRelativeTimestamp(getPublishedTimeFromCard(state, uuid));

export function getFooterLabel(state: State, uuid: string): string {
  // Comes before the category check, so an event keeps this label even when its category is
  // hidden.
  if (isEvent(getCardByUuid(state, uuid))) return 'SEE DETAILS';
  return getShowCategory(state, uuid) ? getTabDisplayName(state, uuid) : '';
}

/**
 * One of the three is enough. For an unknown uuid the result is true, because `isShown` treats a
 * missing card as showing its parts.
 */
export const getShowFooter = (state: State, uuid: string) =>
  getShowCategory(state, uuid) || getShowPublishedTime(state, uuid) || getSharable(state, uuid);

export const getShowBookmark = selectFlag(card => card.showBookmark);

/** Memoized per card: a new object on every call would re-render every card. */
export const getBookmarkInputs = select(
  weakMapMemoize(
    ({ itemUuid, itemFeedGuid, containerUuid, title, itemSubtitle, itemImages }: Card): BookmarkInputs => ({
      target: { itemUuid, itemFeedGuid, containerUuid },
      snapshot: { title, subtitle: itemSubtitle, image: itemImages },
    }),
  ),
  null,
);

export const getFullWidth = (state: State, uuid: string, force?: boolean) =>
  sizes.isFullwidthCard(getCardByUuid(state, uuid), force);
export const getCardWidth = (state: State, uuid: string, force?: boolean) =>
  sizes.getCardWidth(getCardByUuid(state, uuid), force);
export const getCardHeight = (state: State, uuid: string, force?: boolean) =>
  sizes.getCardHeight(getCardByUuid(state, uuid), force);
