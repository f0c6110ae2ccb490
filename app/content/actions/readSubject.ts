// Reads the item or the message that an action belongs to. A failed read throws; a missing row is undefined.
import { ItemDao } from '@/app/storage/content/ItemDao';
import { ItemPropertiesDao } from '@/app/storage/content/ItemPropertiesDao';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import { MessageDao } from '@/app/storage/userData/MessageDao';

export const readItem = async (uuid = '') => readOrThrow(await new ItemDao().getItem(uuid))[0];

export const readMessage = async (uuid: string) =>
  readOrThrow(await new MessageDao().getMessageOffline(uuid))[0];

/** Also throws when the item is gone. */
export async function readItemWithProperties(uuid = '') {
  const [item, properties] = await Promise.all([readItem(uuid), new ItemPropertiesDao().getProperties(uuid)]);
  if (!item) throw new Error('This item is no longer available.');
  return { item, properties: readOrThrow(properties) };
}
