/*
 * Registers one story for each entry of a table, under a single heading for the small card. An
 * entry holds just the props that differ from a shared fixture, and it is spread after that
 * fixture, so its values win. A new state of the card needs no more than a new entry.
 */
import { View } from 'react-native';
import * as Images from '@/app/images/images';
import { MiniCard, type MiniCardProps } from '@/app/lists/cards/MiniCard';
import { getImageSource } from '@/app/lists/pictures';
import { readImages } from '@/app/storage/content/readImages';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { bookmark } from '@/catalogue/fixtures/bookmarks';
import { images3, videoThumb } from '@/catalogue/fixtures/items';

/**
 * Complete on its own, as its type demands, so an entry may leave out whatever it does not test.
 */
const miniCardFixture: MiniCardProps = {
  uuid: 'uuid',
  title: 'The Lamp Room: Trailer',
  subtitle: 'In cinemas now',
  image: getImageSource({ images: readImages(images3) }),
  width: 150,
  onPress() {},
};

const audio = { image: Images.audioCardDefaultTrans };
const video = { image: { uri: videoThumb } };
const footer = { showFooter: true, bookmark };

/**
 * A null subtitle replaces the fixture's text, while leaving the key out would keep it. The footer
 * entries differ in flags alone: "Not bookmarked" leaves isBookmarked unset.
 */
const entries: Record<string, Partial<MiniCardProps>> = {
  Default: { onPress: action('Pressed item') },
  'No subtitle': { subtitle: null },
  'No image: audio': audio,
  'No image: video thumb': video,
  Bookmarked: { ...audio, ...footer, isBookmarked: true },
  'Not bookmarked': { ...audio, ...footer },
  'Not bookmarked and unavailable': { ...video, ...footer, isUnavailable: true },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, changes] of Object.entries(entries)) {
    storiesOf('Components|Card/Mini').add(name, () => (
      // Without a slot of its own height, the card would grow to fill the screen.
      <View>
        <MiniCard {...miniCardFixture} {...changes} />
      </View>
    ));
  }
};
export default stories;
