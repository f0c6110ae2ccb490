// Benchmarks opening a church: after "Connect", after the last onboarding step, and at the next launch.
import type { Page } from 'playwright-core';
import type { CallRule } from '@/server/world';
import { inTurn } from './support/figure';
import type { Bench } from './support/rig';

const slowContent = [{ path: '/content', rate: 2_000_000 }];
const heldAnswers = ['/mobile', '/identity'].map(path => ({ path, delay: 10_000 }));

/** The name of one of Northgate's tabs. */
const aTab = 'Dates';

/** When the page first holds that text, by its own clock: asked from outside, it answers only now and then. */
const timeOfText = (page: Page, text: string) =>
  page
    .waitForFunction(
      it => document.getElementById('root')?.textContent.includes(it) && performance.now(),
      text,
    )
    .then(time => time.jsonValue() as Promise<number>);

/** From the press on a button until a text is there. */
async function timeAfterPress(page: Page, name: string, text: string): Promise<number> {
  const watch = await page.evaluateHandle(() => {
    const press = { time: 0 };
    addEventListener('click', ({ timeStamp }) => Object.assign(press, { time: timeStamp }), true);
    return press;
  });
  await page.getByRole('button', { name, exact: true }).click();
  return (await timeOfText(page, text)) - (await watch.jsonValue()).time;
}

export const church: Bench = async ({ server, newPage }) => {
  const { switches } = server.world;

  /** A new member's way, with those rules for the calls after "Connect" and after the last step. */
  async function join(connecting: CallRule[], ending: CallRule[]) {
    switches.calls = connecting;
    const page = await newPage();
    await page.goto(`${server.url}/app`);
    await page.getByLabel('Church keyword').fill('northgate');
    await page.keyboard.press('Enter');
    const toFirstStep = await timeAfterPress(page, 'Connect', 'NEXT');
    await page.getByRole('button', { name: 'NEXT' }).click();
    switches.calls = ending;
    const toTabs = await timeAfterPress(page, 'Skip for now', aTab);
    return { page, toFirstStep, toTabs };
  }

  async function connect() {
    const { page, toFirstStep, toTabs } = await join(slowContent, []);
    await page.close();
    return toFirstStep + toTabs;
  }

  async function fetchPlain() {
    switches.calls = slowContent;
    const page = await newPage();
    await page.goto(`${server.url}/demo/switches`);
    const time = await page.evaluate(async () => {
      const begun = performance.now();
      await (await fetch('/content/northgate/1')).arrayBuffer();
      return performance.now() - begun;
    });
    await page.close();
    return time;
  }

  const endSteps = (calls: CallRule[]) => async () => {
    const { page, toTabs } = await join([], calls);
    await page.close();
    return toTabs;
  };

  const connecting = await inTurn(3, connect, fetchPlain);
  const ending = await inTurn(7, endSteps(heldAnswers), endSteps([]));

  const { page } = await join([], []);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  const startAgain = (calls: CallRule[]) => async () => {
    switches.calls = calls;
    await page.reload({ waitUntil: 'commit' });
    return timeOfText(page, aTab);
  };
  const starting = await inTurn(9, startAgain(heldAnswers), startAgain([]));

  return [
    { name: '"Connect" to tabs at 2 MB/s, against a plain fetch', unit: 'ms', ...connecting, bound: 1.7 },
    {
      name: 'the last step to tabs while no server answers, against usual',
      unit: 'ms',
      ...ending,
      bound: 1.1,
    },
    {
      name: 'a start in a church while no server answers, against usual',
      unit: 'ms',
      ...starting,
      bound: 1.1,
    },
  ];
};
