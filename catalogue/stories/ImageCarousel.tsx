/*
 * Registers one ImageCarousel story per entry of a record, with the entry's key as story name and
 * its value as the carousel's data. The entries cover long, missing and unusual titles and
 * different numbers of images. Saved analytics events and opened images go to actions.
 */
import { ImageCarousel, type ImageCarouselData } from '@/app/lists/ImageCarousel';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';

const a = pictureUrl('lighthouse/boat-shed/sqr.jpg');
const b = pictureUrl('lighthouse/open-bible/sqr.jpg');
const c = pictureUrl('lighthouse/harbour-morning/sqr.jpg');

/**
 * The data is passed on unchanged, so capitals and the limit of 6 are left to the carousel. The
 * entry with 7 images repeats three pictures, which means that a URL is not unique within a
 * carousel.
 */
const entries: Record<string, ImageCarouselData> = {
  'Has Title converted to capitals and 2 images': { title: 'Has Title', images: [a, b] },
  'Has Title in CAPITALS and has 3 images': { title: 'HAS TITLE', images: [a, b, c] },
  'Has Title in CAPITALS and has 7 images but shows MAX of 6': {
    title: 'HAS TITLE',
    images: [a, b, c, a, b, c, a],
  },
  'Has long title': { title: 'This is a very long title which should not wrap onto 2 lines', images: [b] },
  'Has Title and one image': { title: 'A TITLE', images: [b] },
  'Has No Title and one image': { title: '', images: [b] },
  'Has Title with unusual characters': { title: '!@#$%^&*()1234567890¡¡™£¢∞§¶•ªº–≠``', images: [b] },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, imageCarousel] of Object.entries(entries)) {
    storiesOf('Components|ImageCarousel').add(name, () => (
      <ImageCarousel
        imageCarousel={imageCarousel}
        uuid="some-uuid"
        analyticsSaveEvent={action('analytics save event')}
        openImageModal={action('open image modal')}
      />
    ));
  }
};
export default stories;
