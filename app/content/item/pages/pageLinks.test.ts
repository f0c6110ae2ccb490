import { websiteHelper } from '@/app/navigation/webLinks';
import { onShouldStartLoadWithRequest } from './pageLinks';

function request(url: string) {
  const [open, openExternalApp] = [jest.fn(), jest.fn()];
  const props = { open, openExternalApp, formatWebviewUrl: websiteHelper.formatUrl, uuid: 'property' };
  const isLoaded = onShouldStartLoadWithRequest(props)({ url });
  return { isLoaded, inside: open.mock.calls.flat(), outside: openExternalApp.mock.calls.flat() };
}

const link = (kind: string, url: string) => `${kind}:?url=${encodeURIComponent(url)}`;
const webPage = (url: string) => ({ type: 'web_view', name: 'Webview', uuid: 'property', url });
const pdf = (url: string) => ({ type: 'pdf', name: 'PDF', cache: true, url, uri: url });

test.each([
  ['https://a.example/?q=a+b&c=%20#d', webPage('https://a.example/?q=a+b&c=%20#d')],
  ['a.example/visit', webPage('http://a.example/visit')],
  ['https://a.example/form.pdf?v=2', pdf('https://a.example/form.pdf?v=2')],
])('an internal link to %s opens inside the app', (url, target) => {
  expect(request(link('internal', url))).toEqual({ isLoaded: false, inside: [target], outside: [] });
});

test.each([
  ['external', 'https://a.example/form.pdf'],
  ['internal', 'mailto:office@a.example'],
  ['internal', 'tel:2025550101'],
  ['internal', 'file:///form.pdf'],
])('an %s link to %s goes to the link opener', (kind, url) => {
  expect(request(link(kind, url))).toEqual({ isLoaded: false, inside: [], outside: [url] });
});

test('a link without its URL never loads, and a URL that was not rewritten does', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(request('external:')).toEqual({ isLoaded: false, inside: [], outside: [undefined] });
  expect(request('internal:')).toEqual({ isLoaded: false, inside: [], outside: [] });
  expect(warn).toHaveBeenCalledWith('Error parsing redirect data from rich text', expect.any(Error));
  expect(request('https://a.example')).toEqual({ isLoaded: true, inside: [], outside: [] });
  warn.mockRestore();
});
