/*
 * Shows calendar tiles, event and address cells, and a whole screen with a picture behind its
 * header. The fixtures at the top share one day, so the tiles and both events agree on their date.
 * Cells groups the small parts into one story, while Hero fills a screen and is rendered three
 * times with different pictures. Only the hero stories are marked as pushed.
 */
import type { ComponentProps } from 'react';
import { action } from '@/catalogue/engine/action';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { AddressCell } from '@/hmt/kit/details/AddressCell';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { EventCell } from '@/hmt/kit/details/EventCell';
import { HeroImageScreen } from '@/hmt/kit/details/HeroImageScreen';
import { HeaderIcon } from '@/hmt/kit/header/HeaderIcon';
import { useHeaderDimensions } from '@/hmt/kit/header/useHeaderDimensions';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

const day = '2026-09-04';
/**
 * The times are joined to the day without an offset, as in 2026-09-04T18:30:00, and JavaScript
 * reads such a text as local time. The spread into EventCell needs exactly the names start and
 * end.
 */
const evening = { start: `${day}T18:30:00`, end: `${day}T21:00:00` };
const address = { street: '12 Bluenose Drive', city: 'Lunenburg', state: 'NS', zip: 'B0J 2C0' };

/**
 * One date in four looks: the default, rounded and dark, pending, and large.
 */
const Tiles = () => (
  <Box horizontal style={{ gap: 16 }}>
    <CalendarDateTile date={day} />
    <CalendarDateTile date={day} rounded variant="dark" />
    <CalendarDateTile date={day} pending />
    <CalendarDateTile date={day} size="lg" variant="dark" />
  </Box>
);

/**
 * The parade has a start without a time and an end in the last second of the same day, next to a
 * supper with real hours. The second address has nothing but a zip, which shows the cell with its
 * other parts left out.
 */
const Cells = () => (
  <Variants
    isWide
    variants={{
      'Calendar tiles': (
        <Box paddingHorizontal>
          <Tiles />
        </Box>
      ),
      Events: (
        <Box backgroundColor="cardBackground">
          <EventCell {...evening} name="Harbour supper" onPress={action('Event')} showRightChevron />
          <Divider isInset />
          <EventCell end={`${day}T23:59:59`} name="Boat parade" start={day} />
        </Box>
      ),
      Addresses: (
        <Box backgroundColor="cardBackground">
          <AddressCell address={address} locationName="Fishermen's Hall" />
          <Divider isInset />
          <AddressCell address={{ zip: 'B0J 2C0' }} label="Pick-up" />
        </Box>
      ),
    }}
  />
);

/**
 * Props are spread after the defaults, so a story can replace any of them, but the children
 * written in the JSX still win over a children prop. The header's height comes from a hook, which
 * is why this has to be a component. The sentence of 39 characters is repeated 60 times, 2340 in
 * all, to give the screen something to scroll.
 */
function Hero(props: Partial<ComponentProps<typeof HeroImageScreen>>) {
  const { height } = useHeaderDimensions();
  return (
    <HeroImageScreen
      fallbackTransitionHeight={height}
      headerProps={{
        title: 'Harbour supper',
        backIcon: 'Close',
        rightActions: <HeaderIcon accessibilityLabel="More" name="MoreVertical" onPress={action('More')} />,
      }}
      shouldAlwaysTransitionTitle
      {...props}
    >
      <KitText accessibilityRole="header" margin type="text2">
        Harbour supper
      </KitText>
      <Box backgroundColor="cardBackground">
        <AddressCell address={address} locationName="Fishermen's Hall" />
      </Box>
      <KitText margin>{'Bring a cup, a chair and somebody new. '.repeat(60)}</KitText>
    </HeroImageScreen>
  );
}

export const eventAndAddressStories = moduleStories('Church management|Event and address', { Cells });

const image = pictureUrl('lighthouse/harbour-summer-evening/nat.jpg');

/**
 * The address data:, is a valid but empty document, so decoding it as a picture fails without a
 * request to any server. That makes the failure the same on each run, even offline.
 */
export const heroImageScreenStories = moduleStories(
  'Church management|Hero image screen',
  {
    'With a picture': () => <Hero image={image} />,
    'Without a picture': () => <Hero />,
    'Picture fails to load': () => <Hero image="data:," />,
  },
  { isPushed: true },
);
