/*
 * Checks the home card selectors against small hand-made states, then the reducer's handling of
 * media status and the two time formatters. The clock is frozen around each test, because event
 * labels, ages and update titles depend on the current time. In the tables a partial card goes
 * through `stateWith` into a state, a selector reads it back under uuid 'a', and the result is
 * compared with the last column. The reducer test starts from the same kind of state and feeds one
 * result into the next action.
 */
import type { RootState } from '@/app/core/store/state';
import { resetAllMedia, updateVideoStatus } from '@/app/media/cardMediaActions';
import * as select from './cardSelectors';
import * as sizes from './cardSizes';
import { addCardDetails, type Card, convertArrayCardToObject, dhsReducer } from './cardsSlice';
import { formatLastUpdate } from './formatLastUpdate';
import { getRelativeTimestamp } from './getRelativeTimestamp';

/**
 * Local time, with months counted from zero, so this is 22 November at 9:30. The dates in the last
 * table are built the same way, which keeps the results independent of the machine's time zone.
 */
const now = new Date(2026, 10, 22, 9, 30);
/**
 * Gives seconds since the epoch, the unit of `publishedTime`. A negative argument gives a time in
 * the future.
 */
const secondsAgo = (seconds: number) => now.getTime() / 1000 - seconds;

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

/**
 * A card without a uuid gets 'a', and the spread comes later so that a given uuid wins. Tests with
 * several cards must name the others, since the cards are keyed by uuid.
 */
const stateWith = (...cards: Partial<Card>[]) =>
  ({
    dhs: { cards: convertArrayCardToObject(cards.map(card => ({ uuid: 'a', ...card }) as Card)) },
    tenant: { activeTenant: { placeholderImageUrl: 'church' } },
  }) as RootState;

const audioProperty = { url: 'talk.mp3' };
const videoProperty = { videoUrl: 'talk.mp4', thumbnailUrl: 'thumbnail' };
const event = { preferredCardType: 'timeframe' };
/**
 * Event times are in milliseconds, unlike `publishedTime`, because `getEventLabel` compares them
 * with `Date.now()` directly.
 */
const startingIn = (ms: number) => ({
  ...event,
  timeframe: { all_day: false, start_time: now.getTime() + ms, end_time: null },
});

test('cards are ordered by position, and by their load where that is equal', () => {
  // 'c' and 'b' share position 2 and are loaded in the reverse of alphabetical order, so a tie
  // broken by uuid would fail here.
  const state = stateWith({ uuid: 'c', position: 2 }, { uuid: 'b', position: 2 }, { uuid: 'z', position: 1 });
  expect(select.getCards(state).map(({ uuid }) => uuid)).toEqual(['z', 'c', 'b']);
});

// The second row has both audio and video and still shows the thumbnail: the rule for audio alone
// applies only without a video URL. The event rows show that a container image is ignored, and
// that the church's picture appears only for the first card.
test.each<[Partial<Card>, boolean, string]>([
  [{ imageUrl: 'own', videoProperty }, false, 'own'],
  [{ videoProperty, audioProperty, containerImageUrl: 'list' }, false, 'thumbnail'],
  [{ containerImageUrl: 'list' }, false, 'list'],
  [{}, false, 'church'],
  [{ audioProperty, containerImageUrl: 'list' }, true, ''],
  [{ preferredCardType: 'impact', videoProperty, containerImageUrl: 'list' }, false, 'list'],
  [{ preferredCardType: 'impact' }, true, ''],
  [{ ...event, containerImageUrl: 'list' }, false, ''],
  [{ ...event, containerImageUrl: 'list' }, true, 'church'],
])('the picture of %j (first: %s) is %j', (card, isFirst, picture) => {
  expect(select.getThumbnailUrlFromCard(stateWith(card), 'a', 'church', isFirst)).toBe(picture);
});

const hidden = { category: false, published_time: false };

// The selectors run with two arguments, so `hide` and `force` keep their defaults. The row with
// `title: 0` shows that only a real `false` hides a part, and the one with an empty
// `sharingProperties` array that its presence alone makes a card sharable.
test.each<[(state: RootState, uuid: string) => unknown, Partial<Card>, unknown]>([
  [select.getEventLabel, startingIn(1), 'UPCOMING EVENT'],
  [select.getEventLabel, startingIn(-1), 'EVENT'],
  [select.getEventLabel, event, ''],
  [select.getCallToActionText, { preferredCardType: 'special' }, 'VIEW'],
  [select.getCallToActionText, { preferredCardType: 'impact' }, ''],
  [select.getCallToActionText, { preferredCardType: 'impact', callToActionText: 'Give' }, 'GIVE'],
  [select.getCallToActionText, { callToActionText: 'Give' }, ''],
  [select.getFooterLabel, { tabName: 'Twelve_chars thenmoretext' }, 'TWELVE_CHARS...'],
  [select.getFooterLabel, { tabName: 'Talks', showProperties: hidden }, ''],
  [select.getFooterLabel, { ...event, showProperties: hidden }, 'SEE DETAILS'],
  [select.getShowFooter, { showProperties: hidden }, false],
  [select.getShowFooter, { showProperties: hidden, sharingProperties: [] }, true],
  [select.getShowTitle, { showProperties: { title: 0 } }, true],
  [select.getCardAge, { publishedTime: secondsAgo(8 * 3600) }, '8h'],
  [select.getCardAge, { publishedTime: secondsAgo(60), featured: 1 }, ''],
  [select.getCardAge, { publishedTime: secondsAgo(60), showProperties: hidden }, ''],
  [select.getCardHeight, { featured: 1, videoProperty, audioProperty }, sizes.FULLWIDTH_HEIGHT_169],
  [select.getCardHeight, { audioProperty }, sizes.GENERIC_HEIGHT_125],
  [select.getCardWidth, { preferredCardType: 'intro' }, sizes.FULLWIDTH],
])('%p of %j is %j', (selector, card, expected) => {
  expect(selector(stateWith(card), 'a')).toBe(expected);
});

test('the first card is full width and has no event label, unless it is missing', () => {
  const state = stateWith(startingIn(1));
  expect([select.getFullWidth(state, 'a', true), select.getEventLabel(state, 'a', true)]).toEqual([true, '']);
  // A missing card wins over `force`.
  expect(select.getFullWidth(state, 'gone', true)).toBe(false);
});

test('a media reset returns every recording to its start, and an unknown uuid changes nothing', () => {
  const { dhs } = stateWith({ audioProperty, videoProperty }, { uuid: 'plain' });
  const playing = dhsReducer(dhs, updateVideoStatus('a', 'PLAYING'));
  expect(playing.cards.a?.videoProperty).toEqual({ ...videoProperty, status: 'PLAYING' });
  // The recordings had no status at first, so the reset adds one: READY for audio, INITIAL for
  // video. The card without recordings must not gain empty properties.
  expect(dhsReducer(playing, resetAllMedia()).cards).toEqual({
    a: {
      uuid: 'a',
      audioProperty: { ...audioProperty, status: 'READY' },
      videoProperty: { ...videoProperty, status: 'INITIAL' },
    },
    plain: { uuid: 'plain' },
  });
  // `toBe` asks for the very same state object, not an equal one, so an action for an unknown uuid
  // causes no change that subscribers could notice.
  expect(dhsReducer(dhs, updateVideoStatus('gone', 'PLAYING'))).toBe(dhs);
  expect(dhsReducer(dhs, addCardDetails({ gone: { title: 'New' } }))).toBe(dhs);
});

// Ages are rounded down, so 3599 seconds are 59 minutes and 800 days are 2 years. A time in the
// future reads as one minute, and 0, which the selector gives for a card without a time, reads as
// nothing.
test.each([
  [secondsAgo(-600), '1m'],
  [secondsAgo(3599), '59m'],
  [secondsAgo(86_400), '1d'],
  [secondsAgo(364 * 86_400), '52w'],
  [secondsAgo(800 * 86_400), '2y'],
  [0, ''],
])('the age of %d is %j', (time, age) => expect(getRelativeTimestamp(time)).toBe(age));

// The calendar day decides, not the hours passed: the second time is under ten hours before the
// frozen clock but falls on the day before, so its date is shown.
test.each([
  [new Date(2026, 10, 22, 0, 5, 3), 'Last update: 12:05:03 AM'],
  [new Date(2026, 10, 21, 23, 59, 59), 'Last update: 11/21/2026 11:59:59 PM'],
  [new Date(2025, 0, 2, 8), 'Last update: 01/02/2025 8:00:00 AM'],
])('an update at %s reads %j', (time, title) => expect(formatLastUpdate(time)).toBe(title));
