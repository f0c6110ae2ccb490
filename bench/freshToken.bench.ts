// Benchmarks requesting a fresh token while the current one is still valid.
import type { Bench } from './support/rig';

type Page = typeof import('./pages/freshToken');

export const freshToken: Bench = async ({ open }) => {
  const page = await open<Page>('freshToken.ts');
  await page.run('prepare');
  return [
    {
      name: '500 questions for a token that is good, against 500 that are answered at once',
      unit: 'ms',
      ...(await page.compare(25, 'askForToken', 'askAnything')),
      bound: 5,
    },
  ];
};
