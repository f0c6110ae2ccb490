/*
 * Checks how stories are ordered, picked and refused, by running story functions against a
 * register that just writes down what it gets. `registered` turns them into lines of title and
 * name, in the order in which they arrive. The tests compare whole lists, so a story too many or
 * too few fails them as well as a wrong order. What they expect rests on the real `titles.ts`, so
 * changing the order of these titles or stories there can change the outcome.
 */
import { createElement } from 'react';
import type { StoriesOf, StoryFunction } from './engine/stories';
import { gallery, registerInPlace, storiesIn } from './places';

/**
 * Its content doesn't matter: the register below drops the render function, so this is never
 * called.
 */
const story = () => createElement('div');

function registered(...storyFunctions: StoryFunction[]) {
  const list: string[] = [];
  // `add` returns `this` for the sake of chained calls, and takes the title from the enclosing
  // call.
  const register: StoriesOf = title => ({
    add(name) {
      list.push(`${title}: ${name}`);
      return this;
    },
  });
  registerInPlace(storyFunctions, register);
  return list;
}

/**
 * Two functions for one title stand for two files that share it. The names of their stories show
 * which file a line came from.
 */
const small: StoryFunction = storiesOf =>
  storiesOf('Components|Button/Bookmark').add('Small Add', story).add('Small Remove', story);
const large: StoryFunction = storiesOf =>
  storiesOf('Components|Button/Bookmark').add('Large On', story).add('Large Off', story);

test('titles and stories come in their own order, not in that of their files', () => {
  // Handed over as Tag, small, large, they come out the other way round. "Large Off" has no place
  // of its own in `storyOrder`, and stays behind "Large On", which has.
  expect(registered(gallery('Components|Tag', 'default', story), small, large)).toEqual([
    'Components|Button/Bookmark: Large On',
    'Components|Button/Bookmark: Large Off',
    'Components|Button/Bookmark: Small Add',
    'Components|Button/Bookmark: Small Remove',
    'Components|Tag: default',
  ]);
});

test('the stories of one file are found again by the first of them', () => {
  // Going through `registerInPlace` gives `storiesIn` the stories in their final order, which it
  // requires. "Large Off" then has "Large On" as its `first` and is picked along with it, whereas
  // "Small Add" starts a new group.
  const all: StoryFunction = storiesOf => registerInPlace([small, large], storiesOf);
  expect(registered(storiesIn(all)(({ first }) => first === 'Large On'))).toEqual([
    'Components|Button/Bookmark: Large On',
    'Components|Button/Bookmark: Large Off',
  ]);
});

test('a title that nobody knows is refused', () => {
  // The error comes from `storiesOf` itself, before `add` is reached. `void` drops the chain's
  // result, as a story function returns nothing.
  expect(() => registered(storiesOf => void storiesOf('Components|Buton').add('x', story))).toThrow(
    '"Components|Buton" is missing in titles.ts',
  );
});
