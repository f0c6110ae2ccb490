import type { ComponentType } from 'react';
import { MessageListItem } from '@/app/lists/rows/MessageListItem';
import type { TemplateProps } from '@/app/lists/rows/rowProps';
import { SelectionListItem } from '@/app/lists/rows/SelectionListItem';
import {
  IconListItem,
  IconLocationListItem,
  LocationListItem,
  TextListItem,
  ThumbSquareListItem,
  ThumbWideListItem,
} from '@/app/lists/rows/textRows';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { listItemFixture, releaseNote, rowPictures, selectedRoute } from '@/catalogue/fixtures/listItem';

type Entry = [name: string, Row: ComponentType<TemplateProps>, changes?: Partial<TemplateProps>];

const subtitle = releaseNote;
const caption = 'Oct 15';
const { own, church, parent, all, video } = rowPictures;

const entries: Entry[] = [
  ['Text (list-72dp)', TextListItem],
  ['Text first (list-72dp)', TextListItem, { first: true }],
  ['Text last (list-72dp)', TextListItem, { last: true }],
  ['Text with subtitle (list-72dp)', TextListItem, { subtitle }],
  ['Message (list-72dp-message)', MessageListItem, { caption }],
  ['Message with subtitle (list-72dp)', MessageListItem, { subtitle, caption }],
  ['Message with two captions (list-72dp)', MessageListItem, { caption, secondaryCaption: 'Survey' }],
  ['Icon (list-72dp-icon)', IconListItem, { icon: 'play-1' }],
  ['Thumb square (list-72dp-thumb)', ThumbSquareListItem, all],
  ['Thumb square with parent image(list-72dp-thumb)', ThumbSquareListItem, parent],
  ['Thumb square with placeholder image(list-72dp-thumb)', ThumbSquareListItem, church],
  ['Thumb square with no images (list-72dp-thumb)', ThumbSquareListItem],
  ['Thumb square with image video thumb (list-72dp-thumb)', ThumbSquareListItem, { ...all, ...video }],
  ['Thumb square with video thumb (list-72dp-thumb)', ThumbSquareListItem, { ...parent, ...video }],
  ['Thumb square with audio and image (list-72dp-thumb)', ThumbSquareListItem, { ...all, isAudio: true }],
  [
    'Thumb square with audio and no image (list-72dp-thumb)',
    ThumbSquareListItem,
    { ...parent, isAudio: true },
  ],
  ['Thumb 16x9 (list-90dp-thumb)', ThumbWideListItem, all],
  ['Thumb 16x9 with parent image (list-90dp-thumb)', ThumbWideListItem, parent],
  ['Thumb 16x9 with placeholder image (list-90dp-thumb)', ThumbWideListItem, church],
  ['Thumb 16x9 with no images (list-90dp-thumb)', ThumbWideListItem],
  ['Thumb 16x9 with image and video thumb (list-90dp-thumb)', ThumbWideListItem, { ...all, ...video }],
  ['Thumb 16x9 with video thumb (list-90dp-thumb)', ThumbWideListItem, { ...parent, ...video }],
  ['Thumb 16x9 with subtitle (list-90dp-thumb)', ThumbWideListItem, { ...own, subtitle }],
  ['Thumb 16x9 with audio and image (list-90dp-thumb)', ThumbWideListItem, { ...all, isAudio: true }],
  ['Thumb 16x9 with audio and no image (list-90dp-thumb)', ThumbWideListItem, { ...parent, isAudio: true }],
  ['Location (list-72dp-tidbit)', LocationListItem, { tidbit: '0.5mi' }],
  ['Icon & Location (list-72dp-tidbit)', IconLocationListItem, { tidbit: '1mi', icon: 'play-1' }],
  [
    'Subtitle, Icon & Location (list-72dp-icon-tidbit)',
    IconLocationListItem,
    { subtitle, icon: 'play-1', tidbit: '1999mi' },
  ],
  [
    'Selected (list-44dp-selection)',
    SelectionListItem,
    { subtitle: 'In theatres now!', route: selectedRoute, hideRowIndicator: true },
  ],
];

const onRowPress = action('pressed item');

const stories: StoryFunction = storiesOf => {
  for (const [name, Row, changes] of entries) {
    storiesOf('Components|List item/Text').add(name, () => (
      <Row {...listItemFixture} onRowPress={onRowPress} {...changes} />
    ));
  }
};
export default stories;
