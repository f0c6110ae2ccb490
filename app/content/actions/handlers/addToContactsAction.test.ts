import { press, resetPhone, shownAlerts, storeItem } from '@/app/content/actions/actions.fake';
import { fakeContacts } from '@/platform/contacts/index.fake';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakePermissions } from '@/platform/permissions/index.fake';

beforeEach(resetPhone);

test("builds the card from the item's name, picture and properties", async () => {
  await storeItem(
    'Mary Ann Lee',
    [
      ['Directions', { city: 'Lunenburg' }],
      ['Directions', { label: 'home' }],
      ['Phone', { data: '1' }],
      ['PHONE', { data: '2' }],
      ['Email', { data: '' }],
      ['Website', { data: 'Blog', url: 'https://a.org' }],
      ['Title', { data: 'ignored', text: 'Pastor' }],
      ['Nickname', { data: 'May' }],
      ['NICKNAME', { data: 'Annie' }],
      ['namePrefix', { data: 'Dr' }],
      ['Skype', { data: 'mary', label: 'home' }],
      ['FaceTime', { data: 'm@a.org' }],
      ['About', 'not JSON'],
    ],
    [{ og: 'https://a.org/m.jpg' }],
  );
  await press('add_to_contacts');
  expect(fakeContacts.cards).toStrictEqual([
    {
      givenName: 'Mary Ann',
      familyName: 'Lee',
      image: 'https://a.org/m.jpg',
      postalAddresses: [
        { label: 'work', address: { street: null, city: 'Lunenburg', state: null, zip: null } },
      ],
      phoneNumbers: [
        { label: 'work', number: '1' },
        { label: 'work', number: '2' },
      ],
      urlAddresses: [{ label: 'Blog', url: 'https://a.org' }],
      jobTitle: 'Pastor',
      nickname: 'Annie',
      namePrefix: 'Dr',
      instantMessageAddresses: [
        { service: 'Skype', label: 'home', username: 'mary' },
        { service: 'Facetime', label: 'work', username: 'm@a.org' },
      ],
    },
  ]);
  expect(shownAlerts()).toEqual(['Success: Contact was saved.']);
});

test('iOS needs no runtime permission, and gets only the fields that have a value', async () => {
  fakeDevice.set({ os: 'ios' });
  fakePermissions.answer = false;
  await storeItem('Office', [['Directions', { city: 'Lunenburg' }]]);
  await press('add_to_contacts');
  expect(fakeContacts.cards).toStrictEqual([
    { familyName: 'Office', postalAddresses: [{ label: 'work', address: { city: 'Lunenburg' } }] },
  ]);
});

test('tells why a contact was not saved', async () => {
  await storeItem('Lee', [['Phone', '{']]);
  await press('add_to_contacts');
  await storeItem('Lee');
  await press('add_to_contacts', { item: 'gone' });
  fakePermissions.answer = false;
  await press('add_to_contacts');
  fakePermissions.answer = true;
  fakeContacts.failure = new Error('No account');
  await press('add_to_contacts');
  expect(shownAlerts()).toEqual([
    `Alert: This contact's "Phone" can't be read.`,
    'Alert: This item is no longer available.',
    "Failed to save contact.: App settings doesn't allow to save contacts.",
    'Error: No account',
  ]);
  expect(fakeContacts.cards).toEqual([]);
});
