// `npm run screenshots`: takes the README's picture, five screens of the demo church Lighthouse side by side.
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { type Browser, chromium } from 'playwright-core';
import { connectToLighthouse } from '@/journeys/support/church';
import { openPage } from '@/journeys/support/open';
import { closeWelcome, signIn } from '@/journeys/support/signIn';
import { startServer } from '@/server/startServer';
import { builtApp } from '@/server/web/files';
import { simulatorPage } from '@/server/web/simulatorPage';
import { buildWeb, webBuild } from './buildWeb';
import { root } from './bundler/paths';
import { findBrowser } from './findBrowser';

const picture = join(root, 'docs', 'screens.png');

const phoneWidth = 280;
const gap = 16;

/** Pictures fade in, and screens slide. */
const fading = 3000;

// The church's own, so that its events and its rota show the same times.
process.env.TZ = 'America/Halifax';

/** From left to right. */
async function takeScreens(browser: Browser): Promise<Buffer[]> {
  const server = await startServer({
    port: 0,
    web: {
      page: simulatorPage({ envFile: '.env.production', live: false }),
      app: builtApp(webBuild, async () => webBuild),
    },
  });
  try {
    const context = await browser.newContext({
      viewport: { width: 1280, height: 940 },
      deviceScaleFactor: 2,
      reducedMotion: 'reduce',
    });
    context.setDefaultTimeout(90_000);
    const { app, page, phone } = await openPage(context, server.url);
    // The frame's corners are round.
    await page.addStyleTag({ content: 'html, body { background: none !important }' });
    const visible = (text: string) => app.getByText(text, { exact: true }).filter({ visible: true }).last();
    const openTab = (name: string) => app.getByRole('tab', { name, exact: true }).click();
    const take = async (text: string) => {
      await visible(text).waitFor();
      await pause(fading);
      return page.locator('.phone').screenshot({ omitBackground: true });
    };

    await connectToLighthouse({ app, phone });
    await app.getByRole('button', { name: 'Profile', exact: true }).click();
    await app.getByRole('button', { name: 'Sign in to edit your profile' }).click();
    await signIn({ app, server });
    await closeWelcome({ app, server });
    await app.getByRole('tab', { name: 'MY GIVING' }).click();
    const giving = await take('Giving Statements');

    await phone('back');
    const home = await take('There is a chair for you');

    await openTab('Talks');
    await visible('Room at the Table').click();
    // The home screen, behind this one, names the first talk too.
    await visible('Five yoke of oxen').waitFor();
    await visible('The brother who stayed in the yard').click();
    const talk = await take('Description');

    await openTab('Join in');
    await visible('My turns on the rota').click();
    const serving = await take('Washing up');

    await openTab('Events');
    await phone('scheme', 'dark');
    const events = await take('Service at Hillside');
    return [home, talk, serving, giving, events];
  } finally {
    await server.stop();
  }
}

async function takeScreenshots() {
  await buildWeb();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const screens = await takeScreens(browser);
    const page = await browser.newPage();
    const images = screens.map(screen => `<img src="data:image/png;base64,${screen.toString('base64')}">`);
    await page.setContent(`<style>
      main { display: flex; gap: ${gap}px; width: fit-content }
      img { width: ${phoneWidth}px }
    </style><main>${images.join('')}</main>`);
    await page.locator('main').screenshot({ path: picture, omitBackground: true });
  } finally {
    await browser.close();
  }
}

takeScreenshots().catch(error => {
  console.error(error);
  process.exit(1);
});
