import { NotesUserData } from '@/app/storage/userData/NotesUserData';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeClipboard } from '@/platform/clipboard/index.fake';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeShare } from '@/platform/share/index.fake';
import { ShareDismissed } from '@/platform/share/ShareDismissed';
import { press, resetPhone, shownAlerts, storeItem } from './actions.fake';
import { propertyToClipboard } from './propertyToClipboard';
import { getShareData } from './shareTexts';

beforeEach(resetPhone);

test.each([
  [
    'address',
    { street: '1 Quay', city: 'Lunenburg', state: 'NS', zip: 'B0J' },
    '1 Quay Lunenburg, NS B0J',
    null,
  ],
  ['address', { city: 'Lunenburg', state: 'NS' }, 'Lunenburg, NS', null],
  ['default', { data: 'x' }, 'x', 'Header: x'],
  ['default', { data: {} }, '', null],
  ['sms', { phone_number: '1' }, '1', 'Header: 1'],
  ['text_html', { data: '9 am<br>Main hall' }, '9 am\nMain hall', null],
  [
    'timeframe',
    { start_time: '2020-03-01T00:00:00Z', all_day: true },
    expect.stringContaining('March 1'),
    null,
  ],
  ['video', { url: 'https://a.org' }, 'https://a.org', null],
  ['app_link', { android_default_url: 'https://a.org' }, '', 'Header:\n\nhttps://a.org'],
  ['blankify', { data: '<p>Be <span>kind</span></p>' }, '', 'Header: Be kind'],
  ['give', { data: 'x' }, '', null],
])('the texts of %s with %j', (type, fields, copied, shared) => {
  expect(getShareData({ type, header: 'Header', ...fields })).toEqual(copied);
  expect(getShareData({ type, header: 'Header', bos: JSON.stringify(fields) }, true)).toEqual(
    shared ?? copied,
  );
});

test("an item is shared with the listed properties in its own order, the user's note among them", async () => {
  await storeItem('Talk', [
    ['Notes', {}, 'user_note'],
    ['Garbled', '{'],
    ['Speaker', { data: 'Lee' }],
    ['Unlisted', { data: 'x' }],
  ]);
  await new NotesUserData().create({ uuid: '0', text: 'Come down' });
  await press('share', { uuids: ['2', '1', '0'] });
  await press('share', { uuids: 'not a list' });
  expect(fakeShare.texts).toEqual(['Talk\n\nNotes: Come down\n\n\n\nSpeaker: Lee', 'Talk\n\n']);
});

test('a message is shared with its title; what is gone is not shared', async () => {
  await storeItem('Talk');
  await press('share', { message: 'message', data: 'Stay home' });
  await press('share', { message: 'message' });
  await press('share', { message: 'gone' });
  await press('share', { item: 'gone' });
  expect(fakeShare.texts).toEqual(['Snow day\n\nStay home\n\n', 'Snow day\n\n']);
});

test('dismissing the sheet is no failure', async () => {
  await storeItem('Talk');
  fakeShare.outcome = new ShareDismissed();
  await press('share');
  expect(fakeShare.texts).toHaveLength(1);
  expect([...shownAlerts(), ...fakeCrash.reports]).toEqual([]);
});

test("a row's text is copied only when confirmed, and a failure is told", async () => {
  jest.spyOn(console, 'info').mockImplementation();
  const row = { type: 'default', header: 'Phone', data: '555' };
  await propertyToClipboard({ type: 'user_note' });
  await propertyToClipboard(row);
  expect(shownAlerts()).toEqual(['555']);
  fakeAlert.press('Cancel');
  expect(fakeClipboard.text).toBeUndefined();

  await propertyToClipboard(row);
  fakeAlert.press('Copy to clipboard');
  expect(fakeClipboard.text).toBe('555');

  fakeClipboard.failure = new Error('Refused');
  await propertyToClipboard(row);
  fakeAlert.press('Copy to clipboard');
  await Promise.resolve();
  expect(shownAlerts()).toEqual(["Alert: The text couldn't be copied."]);
});
