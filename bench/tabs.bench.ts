// Benchmarks remounting the navigation tree, which every change of tabs does.
import { inTurn } from './support/figure';
import type { Bench } from './support/rig';

type Page = typeof import('./pages/tabs');

export const tabs: Bench = async ({ open }) => {
  async function newTabsOf(church: string) {
    // Each church gets a page of its own. Both are opened and installed before `inTurn` is called,
    // so the function handed to it does no more than renew the tabs.
    const page = await open<Page>('tabs.tsx');
    await page.run('install', church);
    return () => page.run('renew');
  }
  return [
    {
      name: 'new tabs until their screens are mounted, in a church with 20,000 entries against a usual one',
      unit: 'ms',
      ...(await inTurn(15, await newTabsOf('northgate'), await newTabsOf('lighthouse'))),
      bound: 1.5,
    },
  ];
};
