// What it costs to ask for a fresh token before each request, when the present one is still good.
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
