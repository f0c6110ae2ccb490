// The category chooser, opened over the tabs of the real app.
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  fetchPushCategories,
  finalizePushCategoryOnboarding,
  getCategories,
  getPushCategoriesExcluded,
  setPushNotificationsPermissions,
} from '@/app/messages/categories/pushCategories';
import { navigationService } from '@/app/navigation/navigationService';
import { connectDemoServices } from '@/app/services/demoServices.fake';
import { DeviceService } from '@/app/services/mobile/devices';
import { openApp, publish } from '@/app/shell/navigators/openApp';
import { startWithContent } from '@/app/storage/content/content.fake';
import { PushCategoryDao } from '@/app/storage/content/PushCategoryDao';
import { DeviceUtil } from '@/platform/device';
import { list, page } from '@/server/content/source';

beforeEach(() => {
  connectDemoServices();
  publish([list('Talks', {}, [page('Seeds', {}), page('Rain', {})])], {
    notifications: { News: 'for everybody', Youth: 'for everybody' },
  });
});
afterEach(() => jest.restoreAllMocks());

async function openChooser() {
  // On iOS the chooser would ask the phone for the permission again.
  jest.replaceProperty(DeviceUtil, 'os', 'android');
  const app = openApp();
  act(() => {
    app.dispatch(setPushNotificationsPermissions('ON'));
    app.dispatch(finalizePushCategoryOnboarding());
  });
  await app.loadTabs();
  await act(async () => navigationService.navigate('PushCategoriesScreen'));
  await screen.findByText('Youth');
  return app;
}

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const isTicked = (name: string) => screen.queryByRole('checkbox', { name, checked: true }) !== null;

test('a press toggles a category, and "DONE" saves the choice and returns to the tabs', async () => {
  const save = jest.spyOn(DeviceService.prototype, 'savePushCategories').mockResolvedValue({} as never);
  await openChooser();
  await press('News');
  await press('Youth');
  await press('News');
  expect(['News', 'Youth'].filter(isTicked)).toEqual(['News']);
  expect(save).not.toHaveBeenCalled();

  await press('DONE');
  const youth = (await new PushCategoryDao().getPushCategories())?.find(({ name }) => name === 'Youth');
  expect(save.mock.calls).toEqual([[{ push_categories: [youth?.uuid] }]]);
  await waitFor(() => expect(screen.queryByText('DONE')).toBeNull());
  expect(await screen.findByText('Seeds')).toBeVisible();
});

test('the back arrow, which is read out as "Back", saves the choice, too', async () => {
  const save = jest.spyOn(DeviceService.prototype, 'savePushCategories').mockResolvedValue({} as never);
  const app = await openChooser();
  await press('News');
  await act(async () => fireEvent.press(screen.getByLabelText('Back')));
  await waitFor(() => expect(screen.queryByText('DONE')).toBeNull());
  const excluded = getPushCategoriesExcluded(app.getState());
  expect(excluded).toHaveLength(1);
  await waitFor(() => expect(save.mock.calls).toEqual([[{ push_categories: excluded }]]));
});

test('categories that can no longer be read are empty', async () => {
  const app = await openChooser();
  const readNames = async (names: string[]) => {
    await act(async () => void app.dispatch(fetchPushCategories()));
    await waitFor(() => expect(getCategories(app.getState()).map(({ name }) => name)).toEqual(names));
  };
  await readNames(['News', 'Youth']);
  startWithContent(Buffer.alloc(0));
  await readNames([]);
});
