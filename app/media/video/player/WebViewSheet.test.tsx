// Tests the sheet under the video: what it shows, and how it closes on each platform.
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { Settings } from '@/app/design/church/settings';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeWebView } from '@/platform/ui/webView/index.fake';
import { WebViewSheet } from './WebViewSheet';

const onCloseWebview = jest.fn();
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const sheet = (url: string | null) => (
  <WebViewSheet
    url={url}
    isOnline
    onCloseWebview={onCloseWebview}
    safeAreaInsets={{ top: 40, bottom: 30, left: 0, right: 0 }}
    screenHeight={840}
    settings={new Settings()}
    videoHeight={200}
  />
);

async function open(url = 'https://a.org/') {
  render(sheet(url));
  await wait(400);
}

beforeEach(() => {
  jest.useFakeTimers();
  onCloseWebview.mockClear();
  fakeDevice.reset();
  fakeWebView.reset();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test("the header follows the page's title and history, and starts afresh for another link", async () => {
  await open();
  expect(screen.queryByLabelText('Back')).toBeNull();
  fireEvent(screen.UNSAFE_getByType('WebView' as never), 'navigationStateChange', {
    title: 'Maps',
    canGoBack: true,
  });
  expect(screen.getByRole('header')).toHaveTextContent('Maps');
  fireEvent.press(screen.getByLabelText('Back'));
  expect(fakeWebView.commands).toEqual(['goBack']);

  screen.rerender(sheet('https://a.org/form.pdf'));
  await wait(400);
  expect(screen.getByRole('header')).toHaveTextContent('PDF');
  expect(screen.queryByLabelText('Back')).toBeNull();
  expect(fakeWebView.loads).toHaveLength(1);
});

test('without the PDF viewer, a PDF opens as a web page', async () => {
  jest.spyOn(supportedFeatures, 'PDF_VIEWER').mockReturnValue(false);
  await open('https://a.org/form.pdf');
  expect(fakeWebView.loads).toEqual([{ uri: 'https://a.org/form.pdf' }]);
});

test.each(['android', 'ios'] as const)('on %s, Close clears the URL once the sheet is down', async os => {
  fakeDevice.set({ os });
  await open();
  fireEvent.press(screen.getByLabelText('Close'));
  await wait(200);
  expect(onCloseWebview).not.toHaveBeenCalled();
  await wait(200);
  expect(onCloseWebview).toHaveBeenCalledTimes(1);
});

test('minimizing the player keeps the URL', async () => {
  await open();
  screen.unmount();
  await wait(400);
  expect(onCloseWebview).not.toHaveBeenCalled();
});

test.each([
  [-150, 0, 30, 0],
  [0, 0, 30, 0],
  [100, 200, 230, 0],
  [400, 800, 230, 1],
])('on iOS, a drag by %d snaps to the offset %d', async (pageY, translateY, paddingBottom, closings) => {
  fakeDevice.set({ os: 'ios' });
  await open();
  const handle = () => screen.getByTestId('sheet-handle').props;
  act(() => handle().onResponderGrant({ nativeEvent: { pageX: 0, pageY: 0 } }));
  act(() => handle().onResponderMove({ nativeEvent: { pageX: 0, pageY } }));
  await wait(200);
  act(() => handle().onResponderRelease());
  await wait(400);
  expect(screen.getByTestId('snapping-sheet')).toHaveStyle({ paddingBottom, transform: [{ translateY }] });
  expect(onCloseWebview).toHaveBeenCalledTimes(closings);
});
