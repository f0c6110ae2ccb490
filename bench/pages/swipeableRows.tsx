// Browser side of the benchmarks of long lists: a list of the church-management module, with rows that can be swiped or
// plain ones.
import { NavigationContainer } from '@react-navigation/native';
import { createRoot } from 'react-dom/client';
import { fly } from '@/bench/support/flying';
import { newScreen, until } from '@/bench/support/inPage';
import type { ModuleApi } from '@/hmt/core/api/types';
import { defaultTheme, ThemeContext } from '@/hmt/core/host/theme';
import { createModuleStore } from '@/hmt/core/store/createModuleStore';
import { ModuleStoreProvider } from '@/hmt/core/store/ModuleStoreProvider';
import { Cell } from '@/hmt/kit/cells/Cell';
import { List } from '@/hmt/kit/lists/List';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { SwipeableRow } from '@/hmt/kit/swipe/SwipeableRow';
import { noop } from '@/lib/noop';

/**
 * Mounts a list of 1200 rows within the providers and the navigator of its module, so that
 * scrolling with swipeable rows can be compared with plain ones. The route is added to the
 * module's types under the same name that the stack uses. `install` chooses the row and waits
 * until the list shows, and `flyOverRows` finds that list by its test ID, so it has to come
 * afterwards.
 */
declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    BenchList: undefined;
  }
}

const ids = Array.from({ length: 1200 }, (_, index) => index + 1);

const PlainRow = ({ id }: { id: number }) => (
  <Cell leftIcon="EmailFilled" onPress={noop} subtext="The choir meets at seven" text={`Message ${id}`} />
);

/**
 * Wraps the very row that the plain list shows, so the two lists differ by the swiping alone.
 */
const Row = ({ id }: { id: number }) => (
  <SwipeableRow
    rightActions={[
      { text: 'Edit', type: 'greyDark', onPress: noop },
      { text: 'Delete', type: 'red', onPress: noop },
    ]}
  >
    <PlainRow id={id} />
  </SwipeableRow>
);

/**
 * Called once for each installation and not during rendering: every call makes new component
 * types, and React would mount the whole list anew for them.
 */
const createStack = (cell: typeof Row) =>
  createStackNavigator([
    ['BenchList', () => <List cellComponent={cell} items={ids} recyclesCells testID="benchList" />],
  ]);

export async function install(isSwipeable = true) {
  const Stack = createStack(isSwipeable ? Row : PlainRow);
  // The API is an empty object, so nothing mounted here may call a method of it.
  const { store } = createModuleStore({ apiFactory: () => ({}) as ModuleApi });
  createRoot(newScreen()).render(
    <ThemeContext value={defaultTheme}>
      <ModuleStoreProvider store={store}>
        <NavigationContainer>
          <Stack />
        </NavigationContainer>
      </ModuleStoreProvider>
    </ThemeContext>,
  );
  // Waits for the ninth row and not just the first, so several rows are in place before anything
  // scrolls.
  await until(() => document.body.textContent?.includes('Message 9'));
}

export const flyOverRows = (end: number) =>
  fly(document.querySelector<HTMLElement>('[data-testid="benchList"]')!, end);

export { flyOverNothing } from '@/bench/support/flying';
