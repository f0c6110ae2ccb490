// Registers stories in the order given by `titles.ts`, regardless of file order.
import { type ComponentType, createElement, type ReactNode } from 'react';
import type { StoriesOf, StoryFunction } from './engine/stories';
import { storyOrder, titles } from './titles';

export type Title = (typeof titles)[number];

/** One component that shows many variants is one story. */
export const gallery =
  (title: Title, story: string, Gallery: ComponentType): StoryFunction =>
  storiesOf =>
    storiesOf(title).add(story, () => createElement(Gallery));

/** A story for each component, under its key. */
export const storyMap =
  (title: Title, stories: Readonly<Record<string, ComponentType>>): StoryFunction =>
  storiesOf => {
    for (const [name, Story] of Object.entries(stories)) {
      storiesOf(title).add(name, () => createElement(Story));
    }
  };

interface Story {
  name: string;
  render(): ReactNode;
}

export function registerInPlace(storyFunctions: readonly StoryFunction[], register: StoriesOf): void {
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
function inOrder(stories: readonly Story[], order: readonly string[] = []): Story[] {
  let place = -1;
  return stories
    .map(story => {
      if (order.includes(story.name)) place = order.indexOf(story.name);
      return { story, place };
    })
    .sort((one, other) => one.place - other.place)
    .map(({ story }) => story);
}

/** `first` is the story that `storyOrder` names at or before it. */
interface Place {
  title: Title;
  first?: string;
}

/** Picks from stories that come in their order, which are listed once. */
export function storiesIn(all: StoryFunction): (isWanted: (place: Place) => boolean) => StoryFunction {
  let listed: (Story & Place)[] | undefined;
  return isWanted => storiesOf => {
    listed ??= listPlaces(all);
    for (const story of listed) if (isWanted(story)) storiesOf(story.title).add(story.name, story.render);
  };
}

function listPlaces(all: StoryFunction): (Story & Place)[] {
  const listed: (Story & Place)[] = [];
  const firsts = new Map<string, string>();
  all(title => ({
    add(name, render) {
      if (storyOrder[title as Title]?.includes(name)) firsts.set(title, name);
      listed.push({ title: title as Title, first: firsts.get(title), name, render });
      return this;
    },
  }));
  return listed;
}
