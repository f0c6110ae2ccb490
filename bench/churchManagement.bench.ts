// Benchmarks the church-management module in Northgate: what it costs the start, and how long its screens take.
import { church as northgate } from '@/server/churches/northgate/church';
import { churchRecord } from '@/server/mobile/churches';
import { inTurn } from './support/figure';
import { joinChurch, signInAsHannah } from './support/join';
import { timeFromPress, timeOf } from './support/pressTime';
import type { Bench, Rig } from './support/rig';

const hasText = (text: string) => `document.getElementById('root')?.textContent.includes('${text}')`;

const tabsAreShown = hasText('Dates');

/** Gives the server's answers about Northgate as if it were not entitled to the module. */
function withoutModule({ world, url }: Rig['server']) {
  const { organization, ...record } = churchRecord(northgate, world, url);
  const entitlements = organization?.entitlements?.filter(({ key }) => key !== 'APP_CHMS');
  const body = { ...record, organization: { ...organization, entitlements } };
  return ['/mobile/tenant', '/mobile/v2/tenant'].map(path => ({ path, status: 200, body }));
}

export const churchManagement: Bench = async ({ server, newPage }) => {
  const { switches } = server.world;

  async function join() {
    const page = await newPage();
    await joinChurch(page, `${server.url}/app`);
    await timeOf(page, tabsAreShown);
    return page;
  }

  async function startIn(calls: typeof switches.calls) {
    switches.calls = calls;
    const page = await join();
    return async () => {
      switches.calls = calls;
      await page.reload({ waitUntil: 'commit' });
      return timeOf(page, tabsAreShown);
    };
  }
  const starting = await inTurn(11, await startIn([]), await startIn(withoutModule(server)));
  switches.calls = [];

  const page = await join();
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('button', { name: 'My rota' }).click();
  await page.getByRole('button', { name: /^sign in to access/i }).click();
  await signInAsHannah(page, server);
  await timeOf(page, hasText('Pending'));
  await page.getByRole('button', { name: 'Back', exact: true }).click();

  /** From the press on a row until the condition holds. Then it goes back to the row. */
  const open = (row: string, condition: string) => async () => {
    // Not by its text, which the opened screen has in its header too.
    const target = page.getByRole('button', { name: row });
    const time = await timeFromPress(target, condition);
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    await target.waitFor();
    return time;
  };
  const openModule = open('My rota', `document.querySelector('[data-testid="headerBackButton"]')`);
  const openList = open(
    'Volunteers',
    hasText(northgate.tabs.find(it => it.name === 'Volunteers')!.has[0]!.name),
  );
  // The first press also loads the screen's code.
  for (const openOnce of [openModule, openList]) await openOnce();
  return [
    {
      name: 'a start in Northgate to its tabs, against the same without the module',
      unit: 'ms',
      ...starting,
      bound: 1.1,
    },
    {
      name: 'press on a module screen until its header is shown, against a short list',
      unit: 'ms',
      ...(await inTurn(11, openModule, openList)),
      bound: 1.5,
    },
  ];
};
