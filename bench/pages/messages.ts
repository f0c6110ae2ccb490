// Browser side of the message benchmark: lists and saves many messages as the app does.

import { initUserData } from '@/app/storage/userData/initUserData';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import { MessageTypes, type ServerMessage } from '@/app/storage/userData/message';
import { installContent, timed } from '@/bench/support/inPage';

/**
 * Times reading an inbox and saving messages through `MessageDao`, with messages made up here.
 * `prepare` has to run first: it readies the storage, fills `messages` and saves them all, and the
 * other exports rely on that array. Both ways of saving write messages that are already stored,
 * once as a batch and once statement by statement.
 */
const dao = new MessageDao();
const church = 'northgate';
const pageSize = 50;

let messages: ServerMessage[];

function makeMessage(index: number): ServerMessage {
  // Padding gives each index its own text of 36 characters: 12 becomes 34 zeros followed by 12.
  const uuid = `${index}`.padStart(36, '0');
  // Messages are an hour apart, so index 24 falls on 2 January 2020 at midnight UTC.
  const time = new Date(Date.UTC(2020, 0, 1) + index * 3_600_000).toISOString();
  const data = { push_categories: [`category ${index % 6}`], campuses: [] };
  return {
    uuid,
    title: `News with the number ${index}`,
    body: 'We meet on Sunday, and everybody is welcome. '.repeat(8),
    created_at: time,
    updated_at: time,
    deleted: 0,
    body_type: 'default',
    channels: [
      { uuid: `channel of ${uuid}`, message: uuid, type: MessageTypes.PUSH, scheduled_at: time, data },
    ],
  };
}

export async function prepare(count: number) {
  await installContent(`/content/${church}/1`);
  await initUserData();
  messages = Array.from({ length: count }, (_, index) => makeMessage(index));
  await dao.batchSave(messages, church);
}

export const readInbox = () =>
  timed(async () => {
    const inbox = await dao.getMessagesByType(MessageTypes.PUSH, [], null, church);
    if (inbox?.length !== messages.length) throw new Error('There should be all messages');
  });

/**
 * Times rise with the index, so the last 50 are the newest. With fewer than 50 messages, all are
 * taken.
 */
const newest = () => messages.slice(-pageSize);

export const saveBatch = () =>
  timed(async () => {
    if (!(await dao.batchSave(newest(), church))) throw new Error('They should be saved');
  });

export const saveOneByOne = () =>
  timed(async () => {
    // One message can give several statements. They are built within the measured time, and each
    // is awaited before the next.
    for (const { statement, params } of newest().flatMap(message => dao.saveSQL(message, church))) {
      if (!(await dao.executeSQL(statement, params))) throw new Error('It should be saved');
    }
  });
