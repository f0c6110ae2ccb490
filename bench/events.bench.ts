// Benchmarks opening a tab of 500 events.
import Database from 'better-sqlite3';
import { idOf } from '@/server/content/addresses';
import { publishedFile } from '@/server/content/demoChurches';
import { inTurn } from './support/figure';
import type { Bench } from './support/rig';

type Page = typeof import('./pages/events');

/** Northgate with only 20 talks, so that the baseline is a tab too. */
function contentWithShortTab(): Buffer {
  const file = new Database(publishedFile('northgate', '1', { now: new Date() })!);
  file
    .prepare(`DELETE FROM container_children WHERE parent = @talks AND child NOT IN
      (SELECT child FROM container_children WHERE parent = @talks ORDER BY position LIMIT 20)`)
    .run({ talks: idOf('northgate', 'list', 'Talks') });
  return file.serialize();
}

export const events: Bench = async ({ open }) => {
  const { run } = await open<Page>('events.tsx', contentWithShortTab());
  await run('install', 'northgate', '/content/bench');
  const opening = await inTurn(
    15,
    () => run('openTab', 'Dates'),
    () => run('openTab', 'Talks'),
  );
  return [
    {
      name: 'the press on "Dates" until the first of 500 events, against a list of 20',
      unit: 'ms',
      ...opening,
      bound: 2,
    },
  ];
};
