import type { HeaderImageProps } from '@/app/content/item/headers/headerProps';
import { ImageItemHeader } from '@/app/content/item/headers/ImageItemHeader';
import { readImages } from '@/app/storage/content/readImages';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { images2, images3, placeholder, videoThumb } from '@/catalogue/fixtures/items';
import { emptySettings } from '@/catalogue/fixtures/settings';
import { LegacyItemHeader } from './LegacyItemHeader';

const church = { placeholderImageUrl: placeholder };
const parent = { ...church, parentImages: readImages(images2) };
const own = { ...parent, images: readImages(images3) };

/** By the ending of the story's name. */
const pictures: Record<string, Partial<HeaderImageProps>> = {
  '': own,
  ' with placeholder': church,
  ' with video thumb and image': { ...own, videoThumbUrl: videoThumb },
  ' with video thumb': { ...parent, videoThumbUrl: videoThumb },
  ' with no image': {},
  ' with audio image': { ...own, isAudio: true },
  ' with audio and no image': { ...parent, isAudio: true },
};

const noOverlay = ' with no overlay and no subtitle';

const stories: StoryFunction = storiesOf => {
  for (const [ending, picture] of Object.entries({ ...pictures, [noOverlay]: own })) {
    storiesOf('Components|Item/Image Header').add(`Photo${ending}`, () => (
      <ImageItemHeader {...picture} settings={emptySettings} />
    ));
  }

  const addLegacy = (title: string, type: string, picture: Partial<HeaderImageProps>) =>
    storiesOf('Components|Item/Header').add(title, () => (
      <LegacyItemHeader {...picture} type={type} title={title} settings={emptySettings} />
    ));
  for (const [ending, picture] of Object.entries(pictures))
    addLegacy(`Full image${ending}`, 'detail-full', picture);
  addLegacy(`Full image${noOverlay}`, 'detail-full-no-overlay', own);
  for (const [ending, picture] of Object.entries(pictures))
    addLegacy(`Square image${ending}`, 'detail-square', picture);
};
export default stories;
