import type { ComponentType } from 'react';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { ModuleFrame, type ModuleFrameOptions } from '@/catalogue/support/ModuleFrame';
import type { moduleTitles } from './titles';

/** Registers stories of the module under one title, each as a screen of the module. */
export const moduleStories =
  (
    title: (typeof moduleTitles)[number],
    stories: Readonly<Record<string, ComponentType>>,
    options?: ModuleFrameOptions,
  ): StoryFunction =>
  storiesOf => {
    for (const [name, Story] of Object.entries(stories)) {
      storiesOf(title).add(name, () => <ModuleFrame {...options} Story={Story} />);
    }
  };
