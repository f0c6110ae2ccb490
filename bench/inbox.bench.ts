// Benchmarks the inbox: opening the profile, opening a message, and scrolling.
import type { ServerMessage } from '@/app/storage/userData/message';
import { findByKeyword } from '@/server/mobile/churches';
import { messagesOf } from '@/server/mobile/messages';
import { inTurn } from './support/figure';
import { flungListBound } from './support/inApp';
import type { Bench } from './support/rig';

/**
 * Fills separate pages with different numbers of Northgate's messages and compares them, to show
 * how the inbox's times depend on that number. The profile is opened on two pages that are closed
 * before the next pair is prepared, and messages are opened on that next pair. Scrolling uses a
 * page with the original number of messages and has the list of talks as its baseline.
 */
type Page = typeof import('./pages/inbox');

/** Repeats the messages under new uuids, until there are that many. */
const repeat = (messages: ServerMessage[], length: number): ServerMessage[] =>
  Array.from({ length }, (_, index) => {
    const message = messages[index % messages.length]!;
    // The new uuid also goes into the channel, so that it refers to its own copy. With 20
    // messages, index 25 repeats the sixth as "copy-25", with the channel "push-of-copy-25".
    const uuid = `copy-${index}`;
    return {
      ...message,
      uuid,
      channels: [{ ...message.channels![0]!, uuid: `push-of-${uuid}`, message: uuid }],
    };
  });

export const inbox: Bench = async ({ server, open }) => {
  const northgate = messagesOf(findByKeyword('northgate')!, server.world, server.url);

  async function openWith(count: number) {
    const page = await open<Page>('inbox.ts');
    await page.run('prepare', repeat(northgate, count));
    return page;
  }

  // Returns only the repeatable press. Preparing the page, showing the inbox and the first press
  // are done before any timing starts.
  async function createOpener(count: number) {
    const { run } = await openWith(count);
    await run('openInbox');
    // The first press also loads the message screen's code.
    await run('openUnreadMessage');
    return () => run('openUnreadMessage');
  }

  const [many, few] = [await openWith(1000), await openWith(20)];
  const profile = await inTurn(
    7,
    () => many.run('openProfile'),
    () => few.run('openProfile'),
  );
  // Pages that stay open could take processor time from the next measurement.
  await Promise.all([many.close(), few.close()]);
  const opening = await inTurn(7, await createOpener(1000), await createOpener(20));
  const scrolling = await (await openWith(northgate.length)).compare(5, 'scrollInbox', 'scrollTalks');
  return [
    {
      name: 'press on the profile button until the first message is shown, with 1,000 messages against 20',
      unit: 'ms',
      ...profile,
      bound: 2,
    },
    {
      name: 'press on a message until its title is shown, with 1,000 messages against 20',
      unit: 'ms',
      ...opening,
      bound: 1.5,
    },
    {
      name: "the slowest frames while Northgate's inbox scrolls, against its talks",
      unit: 'ms',
      ...scrolling,
      bound: flungListBound,
    },
  ];
};
