// Browser side of the list benchmark: the app's list screen, for a church with 20,000 entries.
import { createRoot, type Root } from 'react-dom/client';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { DefaultFetch } from '@/app/content/containers/fetch/DefaultFetch';
import { ListContainer } from '@/app/content/containers/ListContainer';
import { contentFeature } from '@/app/content/feature';
import { thunkServices } from '@/app/core/store/services';
import { Settings } from '@/app/design/church/settings';
import { settings } from '@/app/design/church/settingsSlice';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { navigationFeature } from '@/app/navigation/feature';
import { createAppStore } from '@/app/shell/start/store';
import { tenantFeature } from '@/app/tenant/feature';
import '@/platform/ui/screens';
import { fly, flyOverNothing as flyOverEmptyPage } from '@/bench/support/flying';
import { frame, installContent, newScreen, timed } from '@/bench/support/inPage';
import { sqlite } from '@/platform/sqlite';

/**
 * Measures how long a church's list takes to fill the window, whether mounted anew or shown again
 * after being hidden, and how long its first page takes to read. One store and one screen element
 * serve all measurements, and the list is looked up inside that element, so `open` has to come
 * before scrolling, flying or coming back. Both list timings end in `untilFull`, which checks the
 * layout frame by frame.
 */
const store = createAppStore(
  [{ slices: { settings } }, tenantFeature, navigationFeature, contentFeature],
  thunkServices,
);

const screen = newScreen();
let root: Root | undefined;

const list = () => screen.querySelector<HTMLElement>('[data-testid="listView"]')!;

function isFull(): boolean {
  const rows = [...screen.querySelectorAll('button')].map(row => row.getBoundingClientRect());
  // A row that is only partly inside the window counts, one that merely touches its edge does not.
  // Buttons in a hidden screen have empty rectangles, so they never count.
  return rows.filter(({ top, bottom }) => bottom > 0 && top < window.innerHeight).length >= 9;
}

async function untilFull(begun: number): Promise<number> {
  while (!isFull()) await frame();
  // One more frame passes after the rows are found, so the result includes at least one frame even
  // when the window was full at once.
  return (await frame()) - begun;
}

export const install = () => installContent('/content/bench');

/** Until its first rows are shown. */
export async function open(uuid: string): Promise<number> {
  // The former list has to go first, since its rows would satisfy `isFull` before the new ones are
  // there.
  root?.unmount();
  root = createRoot(screen);
  const props = { uuid, type: 'default', open() {}, settings: new Settings() } as unknown as ContainerProps;
  await frame();
  const begun = performance.now();
  root.render(
    <Provider store={store}>
      <View style={{ flex: 1 }}>
        <ListContainer {...props} />
      </View>
    </Provider>,
  );
  return untilFull(begun);
}

const rowHeight = 80;

export const flyOverRows = (rows: number) => fly(list(), rows * rowHeight);

export const flyOverNothing = (rows: number) => flyOverEmptyPage(rows * rowHeight);

export const countElements = () => screen.querySelectorAll('*').length;

/** As when the entry that was opened from the row is left again. */
export async function comeBackTo(row: number): Promise<number> {
  list().scrollTop = row * rowHeight;
  // The result is dropped, so the start of 0 has no meaning. This only waits for the rows at the
  // new position, such as 80,000 pixels down for row 1000.
  await untilFull(0);
  screen.style.display = 'none';
  // Without frames in between, the browser could merge hiding and showing into one change and have
  // nothing to lay out again.
  await frame();
  await frame();
  const begun = performance.now();
  screen.style.display = 'flex';
  return untilFull(begun);
}

export const readPage = (uuid: string) => timed(() => DefaultFetch(uuid, { limit: 100, lastKey: 0 }, {}));

export async function readBare(uuid: string): Promise<number> {
  // The database is opened before the clock starts, so that only the query is timed.
  const content = await sqlite.open('platform.sqlite');
  return timed(() =>
    content.run(
      `SELECT link.*, container.*, item.* FROM container_children link
        LEFT JOIN containers container ON container.uuid = link.child
        LEFT JOIN items item ON item.uuid = link.child
        WHERE link.parent = ? ORDER BY link.position LIMIT 100`,
      [uuid],
    ),
  );
}
