// Every component on one page, in all its states. Loading this file registers the stories.
import { type ReactNode, useState } from 'react';
import { initialNavigationSettings } from '@/app/design/church/bars';
import { Settings } from '@/app/design/church/settings';
import { defaultTheme, getDarkTheme } from '@/app/design/theme/theme';
import { AppThemeContext } from '@/app/design/theme/useTheme';
import { TesterDrawer } from '@/app/settings/dev/testerMenu/TesterDrawer';
import { ErrorBoundary } from '@/app/shell/failure/ErrorBoundary';
import { useColorScheme } from '@/platform/appearance';
import type { LaunchProps } from '@/platform/launch/types';
import { OverlayHost } from '@/platform/ui/overlay';
import { SafeAreaSource } from '@/platform/ui/safeArea';
import { createCatalogueRoot } from './engine/createCatalogueRoot';
import { addDecorator, configure } from './engine/stories';
import { bookmarksSchema } from './mock-graphql/bookmarksSchema';
import { clientSetup } from './mock-graphql/clientSetup';
import { withMockGraphqlDataNative } from './mock-graphql/withMockGraphqlData';
import { loadCatalogueStories } from './registry';
import { shallowStoryShotStories, storyShotStories } from './snapshotLists';
import { withCatalogueTheme } from './support/withCatalogueTheme';

// The order of the decorators counts: `StoryView` folds its list so that a later decorator ends up
// outside the earlier ones.
addDecorator(withMockGraphqlDataNative({ schema: bookmarksSchema, clientSetup }));
addDecorator(withCatalogueTheme);
configure(loadCatalogueStories);

const snapshots = [...storyShotStories, ...shallowStoryShotStories];

export function ComponentCatalogue({ catalogue }: Pick<LaunchProps, 'catalogue'>) {
  // `createCatalogueRoot` returns a new component type at each call. Called in plain render it
  // would make React unmount the whole catalogue every time, so the state keeps the first one. A
  // `catalogue` prop that changes later therefore has no effect on the root. Without the prop the
  // spread adds nothing, and `snapshots` comes last, so it wins over a key of that name.
  const [Root] = useState(() => createCatalogueRoot({ ...catalogue, snapshots }));
  const stories = (
    <>
      <Root />
      <OverlayHost />
    </>
  );
  // With launch options the catalogue stands alone; without them it is wrapped in the tester's
  // drawer.
  return catalogue ? stories : <InTesterDrawer>{stories}</InTesterDrawer>;
}

/**
 * Built once at load, so that the context value below stays the same object from render to render.
 */
const darkTheme = getDarkTheme(initialNavigationSettings, new Settings());

/** A tester who has switched the catalogue on in the app's place needs the menu to switch it off again. */
const InTesterDrawer = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary>
    <AppThemeContext value={useColorScheme() === 'dark' ? darkTheme : defaultTheme}>
      <SafeAreaSource>
        <TesterDrawer>{children}</TesterDrawer>
      </SafeAreaSource>
    </AppThemeContext>
  </ErrorBoundary>
);
