import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { contentFeature } from '@/app/content/feature';
import { useAppSelector } from '@/app/core/store/hooks';
import { thunkServices } from '@/app/core/store/services';
import type { AppStore } from '@/app/core/store/state';
import { Settings } from '@/app/design/church/settings';
import { settings } from '@/app/design/church/settingsSlice';
import { initRoots } from '@/app/lifecycle/church/loadTabs';
import { settled } from '@/app/lists/settled.fake';
import { mediaFeature } from '@/app/media/feature';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { navigationFeature } from '@/app/navigation/feature';
import { GetTreeKeyContext } from '@/app/navigation/treeKey';
import { getTreeKey } from '@/app/shell/navigators/root/tree';
import { createAppStore } from '@/app/shell/start/store';
import { startWithContent } from '@/app/storage/content/content.fake';
import { selectCampusWithTenant, setCampuses } from '@/app/tenant/campus';
import { tenantFeature } from '@/app/tenant/feature';
import { setActiveTenant } from '@/app/tenant/tenant';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { contentFile } from '@/server/content/contentFile';
import { list, page } from '@/server/content/source';
import { selectFilter } from './filter';
import { ListContainer } from './ListContainer';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);

const publish = (talks: number[]) => {
  const has = talks.map(number => page(`Talk ${number}`, {}));
  startWithContent(contentFile({ ...meadow, tabs: [list('Archive', {}, has)] }, { now: new Date() }));
};
const numbers = Array.from({ length: 260 }, (_, index) => index);

const props = {
  uuid: idOf('meadow', 'list', 'Archive'),
  type: 'default',
  settings: new Settings(),
  open() {},
} as unknown as ContainerProps;

const Tree = () => <ListContainer key={useAppSelector(getTreeKey)} {...props} />;

const renderList = (store: AppStore) =>
  render(
    <Provider store={store}>
      <GetTreeKeyContext value={getTreeKey}>
        <Tree />
      </GetTreeKeyContext>
    </Provider>,
  );

async function start() {
  const features = [{ slices: { settings } }, tenantFeature, navigationFeature, contentFeature, mediaFeature];
  const store = createAppStore(features, thunkServices);
  store.dispatch(setActiveTenant({ tenantId: 'meadow' } as never));
  store.dispatch(setCampuses([{ uuid: 'north' } as never]));
  renderList(store);
  await settled();
  return store;
}

async function scrollTo(row: number) {
  const nativeEvent = {
    contentOffset: { x: 0, y: row * 60 },
    contentSize: { width: 400, height: 15600 },
    layoutMeasurement: { width: 400, height: 600 },
  };
  fireEvent.scroll(screen.getByTestId('listView'), { nativeEvent });
  await settled();
}

const isRendered = (talk: number) => screen.queryByText(`Talk ${talk}`) !== null;

beforeEach(() => publish(numbers));

test('a list keeps its scroll position when all screens are remounted, with as many rows', async () => {
  const { dispatch } = await start();
  await scrollTo(95);
  await scrollTo(150);
  expect(isRendered(150)).toBe(true);
  await act(() => dispatch(initRoots()));
  await settled();
  expect([isRendered(0), isRendered(150)]).toEqual([false, true]);

  publish(numbers.filter(number => number !== 150));
  await act(() => dispatch(initRoots()));
  await settled();
  expect([isRendered(0), isRendered(151)]).toEqual([true, false]);
});

test.each<[string, (store: AppStore) => void]>([
  ['left', () => screen.unmount()],
  [
    'shown to people of another campus',
    ({ dispatch }) => dispatch(selectCampusWithTenant('north', 'meadow')),
  ],
  ['filtered', ({ dispatch }) => dispatch(selectFilter(props.uuid, 'hope', true))],
])('a list that was %s starts at its top', async (how, change) => {
  const store = await start();
  await scrollTo(50);
  expect(isRendered(0)).toBe(false);
  act(() => change(store));
  await act(() => store.dispatch(initRoots()));
  if (how === 'left') renderList(store);
  await settled();
  expect(isRendered(0)).toBe(true);
});
