// Benchmarks audio in the whole app: how soon a talk starts, and what its mini player costs a scrolling list.
import type { Locator, Page } from 'playwright-core';
import { church as northgate } from '@/server/churches/northgate/church';
import { inTurn } from './support/figure';
import { flyDown } from './support/inApp';
import { joinChurch } from './support/join';
import type { Bench } from './support/rig';

const talk = northgate.tabs[0]!.has[1]!.name;

/** From the press on a button until the time of the page's audio element advances. */
async function timeUntilSound(page: Page, button: Locator): Promise<number> {
  const watch = await page.evaluateHandle(() => {
    const time = new Promise<number>(resolve => {
      const audio = document.querySelector('audio')!;
      addEventListener(
        'click',
        ({ timeStamp }) => {
          const timer = setInterval(() => {
            if (audio.paused || audio.currentTime === 0) return;
            clearInterval(timer);
            resolve(performance.now() - timeStamp);
          }, 5);
        },
        { capture: true, once: true },
      );
    });
    return { time };
  });
  await button.click();
  return watch.evaluate(({ time }) => time);
}

/** Through the first rows, in points. */
const flight = { distance: 20_000 };

export const audio: Bench = async ({ server, newPage }) => {
  const page = await newPage();
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await joinChurch(page, `${server.url}/app`);
  await page.getByRole('tab', { name: 'Talks' }).click();
  server.world.switches.calls = [{ path: '/media', delay: 150 }];

  const list = page.getByTestId('listView').last();
  const openTalk = () => list.getByRole('button', { name: talk }).first().click();
  const listen = page.getByLabel('Listen', { exact: true }).last();
  let url = '';

  async function startInApp() {
    const time = await timeUntilSound(page, listen);
    url = await page.locator('audio').evaluate((element: HTMLAudioElement) => element.currentSrc);
    // Stopped at 0, so that the next round doesn't resume.
    await page.getByTestId('audioPlayer').getByRole('button', { name: 'Pause' }).click();
    await button('Forward 30 seconds').click();
    await page.getByRole('slider').press('Home');
    await page.waitForFunction(() => document.querySelector('audio')!.currentTime === 0);
    await button('Minimize player').click();
    await button('Close player').click();
    return time;
  }

  const barePage = await newPage();
  async function startBare() {
    await barePage.goto(`${server.url}/demo/switches`);
    await barePage.setContent(
      `<audio></audio><button onclick="previousSibling.src = '${url}'; previousSibling.play()">Play</button>`,
    );
    const time = await timeUntilSound(barePage, barePage.getByRole('button'));
    await barePage.goto('about:blank');
    return time;
  }

  await openTalk();
  const starting = await inTurn(7, startInApp, startBare);
  await button('Back').click();

  async function flyWithAudio() {
    await openTalk();
    await timeUntilSound(page, listen);
    await button('Minimize player').click();
    await button('Back').click();
    await listen.waitFor({ state: 'detached' });
    const time = await flyDown(list, flight);
    await button('Close player').click();
    return time;
  }
  // The first flight loads the rows and their pictures.
  await flyDown(list, flight);
  const flying = await inTurn(3, flyWithAudio, () => flyDown(list, flight));

  return [
    {
      name: '"Listen" until the time advances, against a bare audio element',
      unit: 'ms',
      ...starting,
      bound: 3,
    },
    {
      name: 'the slowest frames of a list of 8,000 while audio plays, against silence',
      unit: 'ms',
      ...flying,
      bound: 1.2,
    },
  ];
};
