// Runs the injected script against a small page, and follows its messages to the owner's handlers.
import { runInNewContext } from 'node:vm';
import { render, screen } from '@testing-library/react-native';
import { Vimeo } from './Vimeo';

const webView = () => screen.UNSAFE_getByType('WebView' as never).props;

function openPage({ params = '', hasBridge = true, hasVideo = true }) {
  const received: [string, unknown][] = [];
  const names = ['timeupdate', 'pause', 'waiting', 'controlschange', 'fullscreenchange'];
  const handlers = Object.fromEntries(
    names.map(name => [name, (data: unknown) => received.push([name, data])]),
  );
  render(<Vimeo videoId="7" params={params} handlers={handlers} />);

  const listeners = new Map<string, (event: object) => void>();
  const addEventListener = (name: string, listener: (event: object) => void) => listeners.set(name, listener);
  const video = hasVideo ? { addEventListener, currentTime: 99.6, duration: 200 } : null;
  const barClasses = new Set<string>();
  const bar = { classList: { contains: (name: string) => barClasses.has(name) } };
  runInNewContext(webView().injectedJavaScript, {
    setTimeout,
    setInterval,
    document: { addEventListener, querySelector: (selector: string) => (selector === 'video' ? video : bar) },
    window: {
      ReactNativeWebView: hasBridge && { postMessage: webView().onMessage },
      location: {
        set hash(text: string) {
          webView().onNavigationStateChange({ url: `https://a.example/#${encodeURIComponent(text)}` });
        },
      },
    },
  });
  return { received, barClasses, fire: (name: string) => listeners.get(name)?.({}) };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([true, false])("the video's events arrive after a second (bridge: %s)", hasBridge => {
  const { received, fire } = openPage({ hasBridge });
  fire('pause');
  jest.advanceTimersByTime(1000);
  for (const name of ['timeupdate', 'waiting', 'seeked', 'pause']) fire(name);
  for (const hash of ['t=42s', '%']) webView().onNavigationStateChange({ url: `https://a.example/#${hash}` });
  expect(received).toEqual([
    ['timeupdate', { currentTime: 99.6, duration: 200, percent: '50' }],
    ['pause', {}],
  ]);
});

test('changes of the control bar and of full screen are reported, also without a video', () => {
  const { received, barClasses, fire } = openPage({ params: 'controls=0', hasVideo: false });
  jest.advanceTimersByTime(3000);
  barClasses.add('invisible');
  jest.advanceTimersByTime(3000);
  fire('fullscreenchange');
  expect(received).toEqual([
    ['controlschange', { visible: true }],
    ['controlschange', { visible: false }],
    ['fullscreenchange', { e: {}, orientation: 'portrait' }],
  ]);
});

test.each([
  ['autoplay=1#t=42s', '?autoplay=1#t=42s', false],
  [undefined, '', true],
])('the params %s', (params, suffix, needsGesture) => {
  render(<Vimeo videoId="7" params={params} reference="https://a.example" />);
  expect(webView()).toMatchObject({
    source: { uri: `https://player.vimeo.com/video/7${suffix}`, headers: { Referer: 'https://a.example' } },
    mediaPlaybackRequiresUserAction: needsGesture,
  });
});
