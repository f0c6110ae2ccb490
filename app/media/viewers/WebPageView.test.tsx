import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { videoHosts } from '@/app/navigation/videoHosts';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeWebView } from '@/platform/ui/webView/index.fake';
import { type WebPageHandle, WebPageView } from './WebPageView';

const url = 'https://church.example/tables';
const webView = () => screen.UNSAFE_getByType('WebView' as never).props;

beforeEach(() => {
  fakeWebView.reset();
  fakeDevice.reset();
});

test('a page that failed is loaded in a new web view; one that loaded is reloaded in its own', () => {
  const page = createRef<WebPageHandle>();
  render(<WebPageView ref={page} url={url} />);
  const { onError, onLoad } = webView();
  act(() => {
    onError({ url, description: 'offline' });
    onLoad({ url });
  });
  expect(screen.getByText("Can't load webpage")).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' }));
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  act(() => webView().onLoad({ url }));
  expect(screen.queryByLabelText('Loading')).toBeNull();

  page.current?.reload();
  page.current?.goBack();
  expect(fakeWebView.loads).toEqual([{ uri: url }, { uri: url }]);
  expect(fakeWebView.commands).toEqual(['reload', 'goBack']);
});

test('a URL that is no web page shows the error, which the next URL does not inherit', () => {
  render(<WebPageView url="file:///etc/hosts" />);
  expect(screen.getByText("Can't load webpage")).toBeOnTheScreen();
  screen.rerender(<WebPageView url={url} />);
  expect(fakeWebView.loads).toEqual([{ uri: url }]);
});

test.each([
  ['android', url, true, [], true],
  ['android', `https://${videoHosts.vimeo}/1`, false, ['fullscreen'], false],
  ['ios', url, true, ['viewport'], undefined],
  ['ios', url, false, [], undefined],
] as const)('on %s, %s with scaling %s gets the scripts %j', (os, url, scales, scripts, nativeScaling) => {
  fakeDevice.set({ os });
  render(<WebPageView url={url} scalesPageToFit={scales} />);
  expect(webView().injectedJavaScript.match(/fullscreen|viewport/g) ?? []).toEqual(scripts);
  expect(webView().scalesPageToFit).toBe(nativeScaling);
});
