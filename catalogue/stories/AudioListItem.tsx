/*
 * Registers one story per entry in a table of audio rows. An entry lists just its differences from
 * a shared set of props and is spread over that set at render, so the entry wins where both name a
 * prop.
 */
import { AudioListItem, type AudioListItemProps } from '@/app/lists/rows/AudioListItem';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { download } from '@/catalogue/fixtures/downloads';
import { settings } from '@/catalogue/fixtures/settings';

const base: AudioListItemProps = {
  uuid: 'uuid',
  title: download.title,
  duration: '10:30',
  onPress: action('pressed item'),
  settings,
};

/**
 * The null duration has to be written out: leaving the key away would let '10:30' from base
 * through.
 */
const entries: Record<string, Partial<AudioListItemProps>> = {
  Default: {},
  First: { first: true },
  'No duration': { duration: null },
  Disabled: { disable: true, title: 'This item has been disabled' },
  Playing: { title: 'Building a remarkable life', playing: true, duration: '5:30' },
  'Long title': { title: 'This is a really long title which will wrap to 3 lines unless limited' },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, changes] of Object.entries(entries)) {
    storiesOf('Components|List item/Audio').add(name, () => <AudioListItem {...base} {...changes} />);
  }
};
export default stories;
