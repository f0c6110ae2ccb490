// The plain texts of properties, items and messages, for sharing and copying.
import { formatTime } from '@/app/content/formatTime';
import { htmlTextUtils } from '@/app/content/htmlText';
import { readPrintable, readRecord, readText } from '@/app/storage/content/readJson';
import { NotesUserData } from '@/app/storage/userData/NotesUserData';
import type { BosFields } from './actionRecord';
import { readItemWithProperties, readMessage } from './readSubject';
import { readTimeframe } from './readTimeframe';
import type { ShareRecord } from './shareContent';

/** A property's row, or the same fields with `bos` already flattened. */
export interface SharedProperty {
  uuid?: string;
  type?: string | null;
  header?: string | null;
  bos?: unknown;
}

const paragraphBreak = '\n\n';

async function readNote(uuid = '') {
  const notes = await new NotesUserData().get(uuid);
  if (!notes) throw new Error("The note can't be read");
  return notes[0]?.text ?? '';
}

/** Empty when the property has nothing to share. Only a personal note with its header has to be waited for. */
export function getShareData(property: SharedProperty, withHeader?: false): string;
export function getShareData(property: SharedProperty, withHeader: boolean): string | Promise<string>;
export function getShareData(property: SharedProperty, withHeader = false) {
  const fields: BosFields = { ...property, ...readRecord(property.bos) };
  const text = (name: string) => readPrintable(fields[name]) ?? '';
  const labeled = (value: string, separator = ' ') =>
    withHeader && property.header ? `${property.header}:${separator}${value}` : value;

  switch (property.type) {
    case 'address': {
      const [street, city, state, zip] = ['street', 'city', 'state', 'zip'].map(text);
      return [street && `${street} `, city, state && `, ${state}`, zip && ` ${zip}`].join('');
    }
    case 'default':
      return text('data') && labeled(text('data'));
    case 'sms':
      return text('phone_number') && labeled(text('phone_number'));
    case 'text':
    case 'text_html':
      return htmlTextUtils.stripHtml(text('data'));
    case 'timeframe':
      return formatTime(readTimeframe(fields));
    case 'website':
    case 'call_to_action':
    case 'audio':
    case 'video':
      return text('url');
    case 'app_link':
      return withHeader ? labeled(`${text('ios_default_url')}\n${text('android_default_url')}`, '\n') : '';
    case 'user_note':
      return withHeader ? readNote(property.uuid).then(note => labeled(note)) : '';
    case 'blankify':
      return withHeader ? labeled(htmlTextUtils.stripHtml(text('data'))) : '';
    default:
      return '';
  }
}

/** In the order of `properties`, not of `uuids`. */
export const createArrayOfSharedPropertiesText = (uuids: readonly unknown[], properties: SharedProperty[]) =>
  Promise.all(properties.filter(({ uuid }) => uuids.includes(uuid)).map(row => getShareData(row, true)));

/** Rejects when the item or the message is gone, or can't be read. */
export async function readSharedText({ message, data, item: itemUuid, uuids }: ShareRecord): Promise<string> {
  if (message) {
    const stored = await readMessage(message);
    if (!stored) throw new Error('The message is no longer stored');
    const body = readText(data);
    return `${stored.title ?? ''}${paragraphBreak}${body ? body + paragraphBreak : ''}`;
  }
  const { item, properties } = await readItemWithProperties(itemUuid);
  const texts = await createArrayOfSharedPropertiesText(Array.isArray(uuids) ? uuids : [], properties);
  return `${item.name ?? ''}${paragraphBreak}${texts.join(paragraphBreak)}`;
}
