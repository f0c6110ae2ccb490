// Benchmarks the shared components' overhead over bare ones: icons, a theme change, a sliding sheet.
import type { Bench } from './support/rig';

/**
 * Compares three shared components with cheaper counterparts, all on the same page and one after
 * another. Icons are set against bare drawings, rows in another theme against newly rendered ones,
 * and a sliding sheet against a sliding view.
 */
type Page = typeof import('./pages/look');

export const look: Bench = async ({ open }) => {
  const page = await open<Page>('look.tsx');
  return [
    {
      name: '300 icons, against bare SVGs of the same paths',
      unit: 'ms',
      ...(await page.compare(61, 'icons', 'bareDrawings')),
      bound: 1.3,
    },
    {
      name: '200 rows after a change of theme, against their first render',
      unit: 'ms',
      ...(await page.compare(11, 'rowsInAnotherTheme', 'newRows')),
      bound: 1,
    },
    {
      name: 'the slowest frames while a sheet slides, against a plain view',
      unit: 'ms',
      ...(await page.compare(11, 'slidingSheet', 'slidingView')),
      bound: 1.5,
    },
  ];
};
