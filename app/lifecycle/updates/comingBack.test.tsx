// Tests returning to the app when the church's content hasn't changed.
import { act, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { showChurch } from '@/app/lifecycle/church/church';
import { getTenantFromApi } from '@/app/lifecycle/church/getTenantFromApi';
import * as row from '@/app/lists/rows/BaseListItem';
import { connectDemoServices } from '@/app/services/demoServices';
import { openApp, publish } from '@/app/shell/navigators/openApp';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { idOf } from '@/server/content/addresses';
import { list, page } from '@/server/content/source';
import { reloadApp } from './fetchChurch';

jest.mock('@/app/lists/rows/BaseListItem', () => {
  const actual = jest.requireActual('@/app/lists/rows/BaseListItem');
  return { ...actual, BaseListItem: jest.fn(actual.BaseListItem) };
});

const mountTree = jest.fn();

function Witness() {
  useEffect(mountTree, []);
  return null;
}

test('an equal record mounts no tree and re-renders no row', async () => {
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  connectDemoServices();
  fakeKeyValue.entries.set('APP_VERSION', '1.0.0');
  publish([
    list('Talks', {}, [page('Seeds', {}), page('Rain', {})]),
    list('About', {}, [page('Us', {}), page('You', {})]),
  ]);
  const app = openApp({ layers: { aboveTabBar: Witness } });
  const church = await getTenantFromApi(idOf('meadow'));
  await act(() => app.dispatch(showChurch(church, true)));
  await app.loadTabs();
  await screen.findByText('Seeds');
  expect(mountTree).toHaveBeenCalledTimes(1);
  const before = jest.mocked(row.BaseListItem).mock.calls.length;
  expect(before).toBeGreaterThan(0);

  await act(() => app.dispatch(reloadApp()));
  expect(mountTree).toHaveBeenCalledTimes(1);
  expect(row.BaseListItem).toHaveBeenCalledTimes(before);
});
