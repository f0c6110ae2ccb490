// Which stories the catalogue has. To add some:
//
// 1. Write `stories/<Component>.tsx`, one file for each component. Its default export registers them:
//
//      const stories: StoryFunction = storiesOf =>
//        storiesOf('Components|Badge')
//          .add('Green Badge', () => <CountBadge count={3} color={CustomColors.TENANT_GREEN} />)
//          .add('Red Badge', …);
//      export default stories;
//
//    or is one component with many variants (a gallery of `StorySection`s), or a record of components.
//    Knobs (`text('label', 'Press me')`) and callbacks (`action('press')`) come from `engine/`.
// 2. Name it in the list below: a story function as it is, a gallery in `gallery(title, story, …)`, a record
//    in `storyMap(title, …)`. The places of titles and stories follow from `titles.ts`, not from this list.
// 3. `npm run catalogue -- --only "Components|Badge"` opens them in every look and leaves their pictures.
import { type ComponentType, createElement, type ReactNode } from 'react';
import { type StoriesOf, type StoryFunction, storiesOf } from './engine/stories';
import { ActionButtons } from './stories/ActionButton';
import { Avatars } from './stories/Avatar';
import backButton from './stories/BackButton';
import bookmarkButton from './stories/BookmarkButton';
import { SheetWithButton, sheetStories } from './stories/BottomSheet';
import cameraButton from './stories/CameraButton';
import { CircleMasks } from './stories/CircleMask';
import countBadge from './stories/CountBadge';
import { Dateboxes } from './stories/Datebox';
import deleteItemsButton from './stories/DeleteItemsButton';
import { DropdownFields } from './stories/DropdownField';
import flatButton from './stories/FlatButton';
import { FormInputs } from './stories/FormInput';
import fullScreens from './stories/FullScreens';
import { IconLabels } from './stories/IconLabel';
import { Indicators } from './stories/Indicator';
import { InputRows } from './stories/InputRow';
import { Chevrons, ListItems, RowFrames } from './stories/ListRow';
import { MediaButtons } from './stories/MediaButton';
import { OverlayLabels } from './stories/OverlayLabel';
import { PickerOptions } from './stories/PickerOption';
import { PickerSelects } from './stories/PickerSelect';
import { SecurityCodeInputs } from './stories/SecurityCodeInput';
import shareButton from './stories/ShareButton';
import { sheetListStories } from './stories/SheetList';
import snackbarBottom from './stories/SnackbarBottom';
import theme from './stories/Theme';
import { storyOrder, titles } from './titles';

export const gallery =
  (title: Title, story: string, Gallery: ComponentType): StoryFunction =>
  storiesOf =>
    storiesOf(title).add(story, () => createElement(Gallery));

export const storyMap =
  (title: Title, stories: Readonly<Record<string, ComponentType>>): StoryFunction =>
  storiesOf => {
    for (const [name, Story] of Object.entries(stories)) {
      storiesOf(title).add(name, () => createElement(Story));
    }
  };

const storyFunctions: StoryFunction[] = [
  gallery('Components|Avatar', 'Avatar', Avatars),
  gallery('Components|Button', 'Action', ActionButtons),
  gallery('Components|Button', 'Media', MediaButtons),
  deleteItemsButton,
  flatButton,
  gallery('Components|CircleMask', 'CircleMask', CircleMasks),
  gallery('Components|Datebox', 'Datebox', Dateboxes),
  gallery('Components|IconLabel', 'IconLabel', IconLabels),
  gallery('Components|Indicator', 'Indicator', Indicators),
  gallery('Components|Label', 'Label', OverlayLabels),
  backButton,
  countBadge,
  bookmarkButton,
  cameraButton,
  shareButton,
  gallery('Components|Form', 'Input', FormInputs),
  gallery('Components|Form', 'Dropdown', DropdownFields),
  gallery('Components|Form', 'SecurityCode', SecurityCodeInputs),
  gallery('Components|Form', 'InputRow', InputRows),
  gallery('Components|Picker', 'Option', PickerOptions),
  gallery('Components|Picker', 'Select', PickerSelects),
  storyMap('Components|Sheet', sheetStories),
  storyMap('Components|SheetList', sheetListStories),
  snackbarBottom,
  fullScreens,
  gallery('Components|List item', 'Default', ListItems),
  gallery('Look|Lists', 'Row frame', RowFrames),
  gallery('Look|Lists', 'Chevron', Chevrons),
  gallery('Look|Sheet', 'With its button', SheetWithButton),
  theme,
];

type Title = (typeof titles)[number];

interface Story {
  name: string;
  render(): ReactNode;
}

/** Registers all stories, each at its place. */
export function registerCatalogueStories(register: StoriesOf): void {
  const found = new Map<string, Story[]>(titles.map(title => [title, []]));
  const collect: StoriesOf = title => {
    const stories = found.get(title);
    if (!stories) throw new Error(`"${title}" is missing in titles.ts`);
    return {
      add(name, render) {
        stories.push({ name, render });
        return this;
      },
    };
  };
  for (const registerStories of storyFunctions) registerStories(collect);
  for (const [title, stories] of found) {
    for (const { name, render } of inOrder(stories, storyOrder[title as Title])) {
      register(title).add(name, render);
    }
  }
}

/** Stories that the order doesn't name stay behind the one before them. */
export function inOrder<Named extends { name: string }>(stories: Named[], order: readonly string[] = []) {
  let place = -1;
  return stories
    .map(story => {
      if (order.includes(story.name)) place = order.indexOf(story.name);
      return { story, place };
    })
    .sort((one, other) => one.place - other.place)
    .map(({ story }) => story);
}

export const loadCatalogueStories = () => registerCatalogueStories(storiesOf);
