import { PhotoLabelListItem, PhotoListItem } from '@/app/lists/rows/PhotoListItem';
import type { TemplateProps } from '@/app/lists/rows/rowProps';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { listItemFixture, releaseNote, rowPictures } from '@/catalogue/fixtures/listItem';

const { own, church, parent, all, video } = rowPictures;

const entries: Record<string, Partial<TemplateProps>> = {
  'Photo (list-132dp-photo-no-label)': all,
  'Photo with label (list-132dp-photo)': own,
  'Photo with label, subtitle (list-132dp-photo)': { ...own, subtitle: releaseNote },
  'Photo fallback to parent (list-132dp-photo-no-label)': parent,
  'Photo fallback to DHS placeholder (list-132dp-photo-no-label)': church,
  'Photo with no images (list-132dp-photo-no-label)': {},
  'Photo with image and video thumb (list-132dp-photo-no-label)': { ...all, ...video },
  'Photo with video thumb (list-132dp-photo-no-label)': { ...parent, ...video },
  'Photo with audio and image (list-132dp-photo-no-label)': { ...all, isAudio: true },
  'Photo with audio and no image (list-132dp-photo-no-label)': { ...parent, isAudio: true },
};

const row = { ...listItemFixture, onRowPress: action('pressed photo item') };

const stories: StoryFunction = storiesOf => {
  for (const [name, changes] of Object.entries(entries)) {
    const Photo = name.includes('no-label') ? PhotoListItem : PhotoLabelListItem;
    storiesOf('Components|List item/Photo').add(name, () => <Photo {...row} {...changes} />);
  }
};
export default stories;
