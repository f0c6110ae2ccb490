// Benchmarks opening the user agreement, the longest document, in each of its forms.
import type { Figure } from './support/figure';
import type { Bench } from './support/rig';

/**
 * Times opening the terms against opening the help, once for each form of the document. Each form
 * gets a page of its own, closed before the next one opens, and the HTML form has to be chosen
 * before the content is installed.
 */
type Page = typeof import('./pages/legal');

export const legal: Bench = async ({ open }) => {
  const figures: Figure[] = [];
  for (const form of ['typed text', 'HTML']) {
    const { run, compare, close } = await open<Page>('legal.tsx');
    if (form === 'HTML') await run('chooseHtmlForm');
    await run('install', 'meadow');
    figures.push({
      name: `opening the terms as ${form} until their first paragraph is shown, against "Need help?"`,
      unit: 'ms',
      ...(await compare(5, 'openTerms', 'openHelp')),
      bound: 3,
    });
    await close();
  }
  return figures;
};
