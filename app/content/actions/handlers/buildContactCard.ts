// Builds a contact card from an item: each property's header says which field it fills.
import type { BosFields } from '@/app/content/actions/actionRecord';
import { readImages } from '@/app/storage/content/readImages';
import { readJson, readPrintable, readRecord, readText } from '@/app/storage/content/readJson';
import type { Item, ItemProperty } from '@/app/storage/content/rows';
import type { ContactCard, ContactLists, ContactTexts, PostalAddress } from '@/platform/contacts/types';
import { DeviceUtil } from '@/platform/device';

/** Returns the fields that a property changes, or nothing when it has no value. */
type FieldReader = (bos: BosFields, card: ContactCard) => ContactCard | undefined;

const single =
  (field: keyof ContactTexts, source = 'data'): FieldReader =>
  bos => {
    const value = readPrintable(bos[source]);
    return value ? { [field]: value } : undefined;
  };

const listed =
  <List extends keyof ContactLists>(
    list: List,
    source: string,
    toEntry: (value: string, bos: BosFields) => NonNullable<ContactLists[List]>[number],
  ): FieldReader =>
  (bos, card) => {
    const value = readPrintable(bos[source]);
    return value ? { [list]: [...(card[list] ?? []), toEntry(value, bos)] } : undefined;
  };

const labelOf = (bos: BosFields) => readText(bos.label) ?? 'work';

const addressParts = ['street', 'city', 'state', 'zip'] as const;

const addAddress: FieldReader = (bos, { postalAddresses = [] }) => {
  if (!addressParts.some(part => readPrintable(bos[part]))) return undefined;
  const address: PostalAddress = {};
  for (const part of addressParts) {
    const value = readPrintable(bos[part]) ?? null;
    if (value || DeviceUtil.os === 'android') address[part] = value;
  }
  return { postalAddresses: [...postalAddresses, { label: labelOf(bos), address }] };
};

const messengers = [
  'AIM',
  'Facebook',
  'GaduGadu',
  'GoogleTalk',
  'ICQ',
  'MSN',
  'QQ',
  'Skype',
  'Yahoo',
  'Facetime',
];

const addMessenger = (service: string) =>
  listed('instantMessageAddresses', 'data', (username, bos) => ({ service, label: labelOf(bos), username }));

/** By header, in lower case. */
const readers = new Map<string, FieldReader>([
  ['directions', addAddress],
  ['email', listed('emailAddresses', 'data', email => ({ label: 'work', email }))],
  ['phone', listed('phoneNumbers', 'data', number => ({ label: 'work', number }))],
  ['website', listed('urlAddresses', 'url', (url, { data }) => ({ label: readText(data), url }))],
  ['dates', listed('dates', 'date', (date, { data }) => ({ label: readText(data), date }))],
  ['birthday', single('birthday')],
  ['department', single('departmentName')],
  ['title', single('jobTitle', 'text')],
  ['middlename', single('middleName')],
  ['nickname', single('nickname')],
  ['organization', single('organizationName')],
  ['note', single('note')],
  ['nameprefix', single('namePrefix')],
  ['namesuffix', single('nameSuffix')],
  ['prevfamilyname', single('prevFamilyName')],
  ['phoneticgivenname', single('phoneticGivenName')],
  ['phoneticmiddlename', single('phoneticMiddleName')],
  ['phoneticfamilyname', single('phoneticFamilyName')],
  ...messengers.map(service => [service.toLowerCase(), addMessenger(service)] as const),
]);

/** Throws when a property of the card is unreadable, so that no incomplete card is reported as saved. */
export function buildContactCard(
  { name, images }: Pick<Item, 'name' | 'images'>,
  properties: Pick<ItemProperty, 'header' | 'bos'>[],
): ContactCard {
  const words = (name ?? '').trim().split(' ');
  const familyName = words.pop();
  const givenName = words.join(' ');
  const image = readImages(images)[0]?.og;
  const card: ContactCard = {
    ...(givenName && { givenName }),
    ...(familyName && { familyName }),
    ...(image && { image }),
  };
  for (const { header, bos } of properties) {
    const read = readers.get(header?.toLowerCase() ?? '');
    if (!read || !bos) continue;
    if (readJson(bos) === undefined) throw new Error(`This contact's "${header}" can't be read.`);
    Object.assign(card, read(readRecord(bos), card));
  }
  return card;
}
