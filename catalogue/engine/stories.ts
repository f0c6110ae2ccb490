// The story store: stories in registration order, and the decorators that wrap them.
import { type ComponentType, createElement, type ReactNode } from 'react';
import type { StoryContext } from './session';

export interface StoryCollection {
  add(name: string, render: () => ReactNode): this;
}

export type StoriesOf = (title: string) => StoryCollection;

/** Registers the stories of one component. */
export type StoryFunction = (storiesOf: StoriesOf) => void;

export interface Decorator {
  (Story: ComponentType, context: StoryContext): ReactNode;
  /** Used as the decorator's name where its knobs need an owner. */
  parameterName?: string;
}

const titles = new Map<string, Map<string, () => ReactNode>>();
const decorators = new Map<string, Decorator>();

export const storiesOf: StoriesOf = title => {
  const stories = titles.get(title) ?? new Map<string, () => ReactNode>();
  titles.set(title, stories);
  const collection: StoryCollection = {
    add(name, render) {
      if (stories.has(name)) throw new Error(`"${title}" has a story "${name}" already`);
      stories.set(name, render);
      return collection;
    },
  };
  return collection;
};

/** The first one is closest to the story. One with the same name replaces the earlier one. */
export function addDecorator(decorator: Decorator): void {
  decorators.set(decorator.parameterName ?? decorator.name, decorator);
}

export const getDecorators = () => [...decorators].map(([owner, render]) => ({ owner, render }));

/** Loads the stories, in place of those that were loaded before. */
export function configure(loader: () => void): void {
  titles.clear();
  loader();
}

export const findStory = (title: string, story: string) => titles.get(title)?.get(story);

/** Titles without a story are left out. */
export const listTitles = () =>
  [...titles]
    .filter(([, stories]) => stories.size > 0)
    .map(([title, stories]) => ({ title, stories: [...stories.keys()] }));

/** What a story function would register. */
export function collectStories(register: StoryFunction): StoryContext[] {
  const found: StoryContext[] = [];
  register(title => ({
    add(story) {
      found.push({ title, story });
      return this;
    },
  }));
  return found;
}

interface DecoratorRecipe<Options> {
  name: string;
  parameterName: string;
  wrapper(getStory: () => ReactNode, context: StoryContext, given: { options: Options }): ReactNode;
}

/** A decorator that takes options: `addDecorator(withSomething({ … }))`. */
export const makeDecorator =
  <Options>({ name, parameterName, wrapper }: DecoratorRecipe<Options>) =>
  (options: Options): Decorator => {
    const decorator: Decorator = (Story, context) =>
      wrapper(() => createElement(Story), context, { options });
    Object.defineProperty(decorator, 'name', { value: name });
    return Object.assign(decorator, { parameterName });
  };
