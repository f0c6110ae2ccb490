// The card types that are built from the card parts: default, event, special and intro.
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import {
  FULLWIDTH,
  FULLWIDTH_HEIGHT,
  FULLWIDTH_HEIGHT_169,
  GENERIC_HEIGHT_169,
} from '@/app/content/home/cardSizes';
import { type CardPartsProps, CardWithParts } from '@/app/content/home/cards/CardWithParts';
import { type CardProps, CardType } from '@/app/content/home/cards/cardProps';
import { DefaultCard } from '@/app/content/home/cards/DefaultCard';
import { EventCard } from '@/app/content/home/cards/EventCard';
import { IntroCard } from '@/app/content/home/cards/IntroCard';
import { SpecialCard } from '@/app/content/home/cards/SpecialCard';
import type { StoryFunction } from '@/catalogue/engine/stories';
import {
  dailyLives,
  storyCardBase,
  timeframeOf,
  youngAdultsCamp,
  youTubeVideo,
} from '@/catalogue/fixtures/cards';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import type { Title } from '@/catalogue/places';

/**
 * Partial, because no single layer has to be complete: the props of a card come from three objects
 * merged in cardStories.
 */
type Changes = Partial<CardProps>;

/**
 * Makes the registration function for one card type. Props are layered from general to specific:
 * storyCardBase, then the base of the card type, then the changes of the story, and the later
 * layer wins. The default card's 'No image' story thus clears the previewUri that its base brought
 * in, and keeps the rest.
 */
function cardStories(
  title: Title,
  Card: ComponentType<CardPartsProps>,
  base: Changes,
  entries: Record<string, Changes>,
): StoryFunction {
  // Nothing is registered when the module loads; the stories are added once the returned function
  // is given storiesOf.
  return storiesOf => {
    for (const [name, changes] of Object.entries(entries)) {
      storiesOf(title).add(name, () => (
        <ScrollView style={styles.page}>
          <CardWithParts Card={Card} {...storyCardBase} {...base} {...changes} />
        </ScrollView>
      ));
    }
  };
}

const styles = StyleSheet.create({ page: { width: '100%' } });

/**
 * Sets a height along with the width, so where it is spread matters: a card that needs the 169
 * height has to name it after this object, or FULLWIDTH_HEIGHT wins.
 */
const fullWidth = { fullWidth: true, width: FULLWIDTH, height: FULLWIDTH_HEIGHT };
const sharable = { sharable: ['property_uuid'] };
/**
 * Shared by the 'First' stories of the default and the special card. The event card's 'First' sets
 * its own flags and has no featured label.
 */
const featuredFirst = { isFirst: true, featured: true, featuredLabel: 'FEATURED', cardAge: '1d' };

/**
 * In 'First' the height is set three times: GENERIC_HEIGHT_169 in the base, FULLWIDTH_HEIGHT
 * through fullWidth, and at last FULLWIDTH_HEIGHT_169, which is the one that counts. The entities
 * in the last story stand in a JavaScript string, which JSX does not decode, so the card receives
 * them as typed and has to turn them into characters itself.
 */
export const defaultCard = cardStories(
  'Components|Card/Default',
  DefaultCard,
  {
    ...youTubeVideo,
    title: 'The Lamp Room: the official trailer, in cinemas Thursday',
    subtitle: 'Get your ticket now',
    description:
      'In cinemas from Thursday. Tickets: https://lamproom.example/tickets\r\n\r\nBring your group: https://lamproom.example/groups',
    footerLabel: 'MOVIES',
    height: GENERIC_HEIGHT_169,
  },
  {
    First: { ...featuredFirst, ...fullWidth, ...sharable, height: FULLWIDTH_HEIGHT_169 },
    Default: { showBookmark: true },
    'No image': { previewUri: '' },
    'Subtitle with escaped html entities': {
      subtitle: 'Un-escaped characters: &quot; &lt; &amp; &gt; &quot;',
    },
  },
);

/**
 * Camp data at full width, shared by two of the event stories. 'Default' does without it, which
 * leaves that card at the size given by storyCardBase.
 */
const camp = { ...youngAdultsCamp, ...fullWidth, ...sharable };

/**
 * 'First' passes a start and an end to timeframeOf, while 'Default' passes a start alone, so both
 * an event with a range and one without an end are covered.
 */
export const eventCard = cardStories(
  'Components|Card/Event',
  EventCard,
  {
    cardType: CardType.EVENT,
    eventLabel: 'UPCOMING EVENT',
    footerLabel: 'SEE DETAILS',
    previewUri: pictureUrl('lighthouse/harbour-summer-evening/og.jpg'),
  },
  {
    First: {
      ...camp,
      isFirst: true,
      cardAge: '1d',
      timeframe: timeframeOf('2018-06-21T11:00:00Z', '2018-07-02T11:00:00Z'),
    },
    Default: {
      title: "Faith Revival Summer '17",
      location: 'Lake Side Campus, Seattle',
      date: 'Sunday, 7 PM',
      cardAge: '1w',
      timeframe: timeframeOf('2018-06-21T11:00:00Z'),
    },
    'Full Width': { ...camp, cardAge: '1m' },
  },
);

/**
 * Full width and sharing are part of the base here, so both stories have them; 'First' adds the
 * featured flags and 'Default' the bookmark.
 */
export const specialCard = cardStories(
  'Components|Card/Special',
  SpecialCard,
  {
    ...fullWidth,
    ...sharable,
    cardType: CardType.SPECIAL,
    title: 'Carrying the cross of life ',
    subtitle: '10-Day Devotional  •  Session 1',
    description:
      'Some loads are chosen and some are handed to us on an ordinary morning. Simon of Cyrene was only on his way into town when he was made to carry what belonged to another. Over ten days we walk beside him, and ask what it means to take up a weight that we never asked for, and who it is that walks ahead of us while we carry it…',
    actionButtonText: 'READ MORE',
    footerLabel: 'DEVOTIONALS',
    previewUri: pictureUrl('lighthouse/open-bible/lmw.jpg'),
  },
  { First: featuredFirst, Default: { showBookmark: true } },
);

/**
 * height follows the fullWidth spread on purpose, to replace its FULLWIDTH_HEIGHT. The preview
 * picture is borrowed from the video fixture, whose other props stay out. showFooter is false,
 * although a footerLabel is passed as well.
 */
export const introCard = cardStories(
  'Components|Card/Intro',
  IntroCard,
  {
    ...dailyLives,
    ...fullWidth,
    ...sharable,
    cardType: CardType.INTRO,
    actionButtonText: "I'M NEW HERE",
    footerLabel: 'MOVIES',
    height: FULLWIDTH_HEIGHT_169,
    previewUri: youTubeVideo.previewUri,
    showFooter: false,
  },
  { Default: { isFirst: true } },
);
