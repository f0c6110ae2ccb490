// Benchmarks typing in the forms of the church-management module.
import { inTurn } from './support/figure';
import type { Bench } from './support/rig';

type Page = typeof import('./pages/forms');

export const forms: Bench = async ({ open }) => {
  const { run } = await open<Page>('forms.tsx');
  const typing = await inTurn(
    5,
    () => run('typeInForm', 20),
    () => run('typeInForm', 1),
  );
  return [
    {
      name: 'from a keystroke until its paint in a form of 20 fields, against one of a single field',
      unit: 'ms',
      ...typing,
      bound: 1.5,
    },
  ];
};
