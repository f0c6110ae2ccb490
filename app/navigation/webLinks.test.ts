import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeLinks } from '@/platform/links/index.fake';
import { openLink, validateUrl, websiteHelper } from './webLinks';

beforeEach(() => {
  fakeAlert.reset();
  fakeCrash.reset();
  fakeLinks.reset();
});

const web = 'https://a.org/x';
const phone = 'tel:555-0101';

test.each([
  ['a page', web, undefined, web],
  ['a number', phone, web, phone],
  ['another app that isn’t there, with a page in its place', 'bible://read', web, web],
  ['only the page in its place', undefined, web, web],
])('%s opens', async (_, url, defaultUrl, opened) => {
  await openLink(url, defaultUrl);
  expect(fakeLinks.opened).toEqual([opened]);
  expect(fakeAlert.shown).toEqual([]);
});

test.each([
  ['nothing at all', undefined, 0],
  ['an address without an app', 'sms:1', 1],
  ['a script', 'javascript:alert(1)', 1],
  ['a file', 'file:///etc/passwd', 1],
  ['a page that no browser opens', web, 1],
])('%s is told to the user, and reported unless there was nothing', async (_, url, reports) => {
  fakeLinks.unknown = ['sms:1', web];
  await openLink(url);
  expect(fakeLinks.opened).toEqual([]);
  expect(fakeAlert.shown).toMatchObject([{ title: 'Alert', message: 'Cannot Open Link' }]);
  expect(fakeCrash.reports).toHaveLength(reports);
});

test.each([
  [' www.a .org ', 'http://www.a.org'],
  ['https://a.org', 'https://a.org'],
  ['HTTP://a.org', 'http://HTTP://a.org'],
  [null, ''],
])('a church writes %j, and %j is meant', (written, meant) => {
  expect(websiteHelper.formatUrl(written)).toBe(meant);
});

test.each([
  ['https://a.org', true],
  ['http://a.org', true],
  ['ftp://a.org', false],
  ['a.org', false],
])('%s is a page on the web: %s', (text, isOne) => expect(validateUrl(text)).toBe(isOne));
