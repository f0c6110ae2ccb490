// Shows phones every story of the catalogue, beside each other.
import { fork } from 'node:child_process';
import type { Bundles } from '@/phones/tour/takeTours';

/** Resolves with whether all has passed. */
export async function showCatalogue(bundles: Bundles, options: string[]): Promise<boolean> {
  const ends = Object.entries(bundles).map(([os, bundle]) => {
    const phone = fork('phones/catalogue/showStories.ts', [os, bundle, ...options], {
      execArgv: ['--import', 'tsx'],
    });
    return new Promise(resolve => phone.on('close', resolve));
  });
  return (await Promise.all(ends)).every(code => code === 0);
}
