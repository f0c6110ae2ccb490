// Benchmarks recording a crash-report breadcrumb for every action.
import type { Bench } from './support/rig';

type Page = typeof import('./pages/telemetry');

export const telemetry: Bench = async ({ open }) => {
  // Both variants run in this one page, which holds a store with the reports and one without;
  // `compare` takes them by name.
  const page = await open<Page>('telemetry.ts');
  return [
    {
      name: '1,000 actions of 1 MB with breadcrumbs and the watch for errors, against without',
      unit: 'ms',
      ...(await page.compare(25, 'withReports', 'without')),
      bound: 1.2,
    },
  ];
};
