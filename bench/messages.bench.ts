// Benchmarks listing and saving messages with years of history.
import { inTurn } from './support/figure';
import type { Bench } from './support/rig';

/**
 * Compares the inbox on two pages that hold 5,000 and 500 messages, and then saving a batch with
 * saving one by one on the larger. With ten times as many messages, the bound of 12 allows little
 * more than proportional growth.
 */
type Page = typeof import('./pages/messages');

export const messages: Bench = async ({ open }) => {
  const [many, few] = [await open<Page>('messages.ts'), await open<Page>('messages.ts')];
  await many.run('prepare', 5000);
  await few.run('prepare', 500);
  const inbox = await inTurn(
    9,
    () => many.run('readInbox'),
    () => few.run('readInbox'),
  );
  return [
    {
      name: 'the inbox with 5,000 messages, against 500',
      unit: 'ms',
      ...inbox,
      bound: 12,
    },
    {
      name: '50 messages saved as one batch, against the same statements one by one',
      unit: 'ms',
      ...(await many.compare(3, 'saveBatch', 'saveOneByOne')),
      bound: 0.5,
    },
  ];
};
