// Benchmarks typing in the profile editor, where every keystroke validates the form.
import type { Bench } from './support/rig';

type Page = typeof import('./pages/profileEdit');

export const profileEdit: Bench = async ({ open }) => {
  const { run, compare } = await open<Page>('profileEdit.tsx');
  await run('install', 'meadow');
  await run('openEditor');
  return [
    {
      name: 'from a keystroke until its paint in the profile editor, against a bare text input',
      unit: 'ms',
      ...(await compare(5, 'typeInEditor', 'typeInBareInput')),
      bound: 2,
    },
  ];
};
