// Every component on one page, in all its states. Loading this file registers the stories.
import { useState } from 'react';
import type { LaunchProps } from '@/platform/launch/types';
import { createCatalogueRoot } from './engine/createCatalogueRoot';
import { addDecorator, configure } from './engine/stories';
import { loadCatalogueStories } from './registry';
import { withCatalogueTheme } from './support/withCatalogueTheme';

addDecorator(withCatalogueTheme);
configure(loadCatalogueStories);

export function ComponentCatalogue({ catalogue = {} }: Pick<LaunchProps, 'catalogue'>) {
  const [Root] = useState(() => createCatalogueRoot(catalogue));
  return <Root />;
}
