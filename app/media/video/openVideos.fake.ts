// Test setup: the whole app, with one item for each given video link.
import { act, screen } from '@testing-library/react-native';
import { networkStatusChange } from '@/app/core/store/global';
import { settled } from '@/app/lists/settled.fake';
import { itemId, openApp, publish } from '@/app/shell/navigators/openApp';
import { initUserData, resetUserDataMigration } from '@/app/storage/userData/initUserData';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeAppState } from '@/platform/appState/index.fake';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeOrientation } from '@/platform/orientation/index.fake';
import { fakeVideo } from '@/platform/ui/video/index.fake';
import { fakeWebView } from '@/platform/ui/webView/index.fake';
import { list, page } from '@/server/content/source';
import { openVideoModal } from './openVideoModal';

export async function openVideos(links: Record<string, string>, os: 'android' | 'ios' = 'android') {
  for (const fake of [fakeAlert, fakeAppState, fakeDevice, fakeOrientation, fakeVideo, fakeWebView])
    fake.reset();
  fakeDevice.set({ os });
  const pages = Object.entries(links).map(([name, watch]) => page(name, { watch }));
  publish([list('Talks', {}, pages), list('About', {}, [page('Us', { text: 'Our story' })])]);
  resetUserDataMigration();
  await initUserData();
  const app = openApp();
  act(() => void app.dispatch(networkStatusChange(true)));
  await app.loadTabs();
  await screen.findByLabelText('About');
  return {
    ...app,
    async watch(name: string) {
      await act(() => app.dispatch(openVideoModal({ uuid: itemId(name) })));
      await settled();
    },
  };
}

/** The props of the fake web view or video. */
export const propsOf = (type: 'WebView' | 'Video') => screen.UNSAFE_getByType(type as never).props;
