import { toHostedUrl } from './hostedUrl';
import { Shell } from './shell';

afterEach(() => {
  delete process.env.EXPO_PUBLIC_API_URL;
});

const vimeo = 'https://player.vimeo.com/video/1?autoplay=1#t=42s';

test.each([
  [vimeo, `${Shell.mobileApiBaseUrl}/hosted/player.vimeo.com/video/1?autoplay=1#t=42s`],
  ['https://player.vimeo.com.other.example/video/1', 'https://player.vimeo.com.other.example/video/1'],
  ['file:///vimeo.com', 'file:///vimeo.com'],
])('%s is loaded from %s', (url, hosted) => expect(toHostedUrl(url)).toBe(hosted));

test('a build for real servers asks the real services', () => {
  process.env.EXPO_PUBLIC_API_URL = 'https://api.example';
  expect(toHostedUrl(vimeo)).toBe(vimeo);
});
