// Test setup: a phone with one item, and a press on one of its actions.
import { tableSchemaCache } from '@/app/storage/sqlite/tableSchemaCache';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import { startWithoutUserData } from '@/app/storage/userData/userData.fake';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeCalendar } from '@/platform/calendar/index.fake';
import { fakeClipboard } from '@/platform/clipboard/index.fake';
import { fakeContacts } from '@/platform/contacts/index.fake';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeLinks } from '@/platform/links/index.fake';
import { fakePermissions } from '@/platform/permissions/index.fake';
import { fakePosition } from '@/platform/position/index.fake';
import { fakeShare } from '@/platform/share/index.fake';
import { sqlite } from '@/platform/sqlite';
import { actionLookup } from './actionLookup';

const fakes = [
  fakeAlert,
  fakeAnalytics,
  fakeCalendar,
  fakeClipboard,
  fakeContacts,
  fakeDevice,
  fakeHttp,
  fakeLinks,
  fakePermissions,
  fakePosition,
  fakeShare,
];

export function resetPhone() {
  jest.restoreAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  for (const fake of fakes) fake.reset();
}

/** `bos` is stored as JSON, unless it is a text already. */
export type TestProperty = [header: string, bos: object | string, type?: string];

/** Stores the item "item", whose properties' uuids are their indexes, and the message "message". */
export async function storeItem(name: string, properties: TestProperty[] = [], images: object[] = []) {
  await startWithoutUserData();
  tableSchemaCache.resetSchema();
  const content = await sqlite.open('platform.sqlite');
  await content.run('CREATE TABLE items (uuid, name, images)');
  await content.run('CREATE TABLE item_properties (uuid, item, position, type, header, bos)');
  await content.run('CREATE TABLE settings (id, val, val_type, enabled)');
  await content.run("INSERT INTO settings VALUES ('app.name.display', 'Chapel', 'string', 1)");
  await content.run("INSERT INTO items VALUES ('item', ?, ?)", [name, JSON.stringify(images)]);
  for (const [index, [header, bos, type = 'default']] of properties.entries()) {
    const json = typeof bos === 'string' ? bos : JSON.stringify(bos);
    await content.run("INSERT INTO item_properties VALUES (?, 'item', ?, ?, ?, ?)", [
      String(index),
      index,
      type,
      header,
      json,
    ]);
  }
  const messages = new MessageDao();
  await messages.executeBatchSQL(
    messages.saveSQL({
      uuid: 'message',
      title: 'Snow day',
      updated_at: '2026-01-01',
      deleted: 0,
      actions: [],
      channels: [],
    }),
  );
  return content;
}

let now = Date.now();

/** Presses `pause` milliseconds after the last one, and resolves when the handler has finished. */
export async function press(click: string, fields: object = {}, pause = 1000) {
  now += pause;
  jest.spyOn(Date, 'now').mockReturnValue(now);
  const services = { open: jest.fn(), dispatch: jest.fn() };
  await actionLookup({ click })({ uuid: 'property', item: 'item', header: 'Header', ...services, ...fields });
  return services;
}

export const shownAlerts = () =>
  fakeAlert.shown.map(({ title, message }) => [title, message].filter(Boolean).join(': '));
