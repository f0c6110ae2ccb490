// Benchmarks opening an item, whose related items come from the list that it is in.
import { church as northgate } from '@/server/churches/northgate/church';
import { contentFile } from '@/server/content/contentFile';
import { inTurn } from './support/figure';
import type { Bench } from './support/rig';

type Page = typeof import('./pages/item');

/** Northgate, opening on its list of talks, which is cut to that length. */
function contentWithTalks(count: number): Buffer {
  const [talks, ...otherTabs] = northgate.tabs;
  const tabs = [{ ...talks!, has: talks!.has.slice(0, count) }, ...otherTabs];
  return contentFile({ ...northgate, home: [], tabs }, { now: new Date() });
}

export const item: Bench = async ({ open }) => {
  async function openTalkAmong(count: number) {
    const page = await open<Page>('item.tsx', contentWithTalks(count));
    await page.run('install', 'northgate', '/content/bench');
    const openTalk = () => page.run('openTalk', northgate.tabs[0]!.has[1]!.name);
    // The first press also loads the item screen's code.
    await openTalk();
    return openTalk;
  }
  return [
    {
      name: 'press on a talk until its page is shown, in a list of 8,000 against a list of 20',
      unit: 'ms',
      ...(await inTurn(11, await openTalkAmong(8000), await openTalkAmong(20))),
      bound: 1.5,
    },
  ];
};
