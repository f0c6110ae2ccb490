// `npm run images`: rasterizes the drawings in app/images/source at 1x, 2x and 3x, and generates the app
// icons and favicon from the brandmark.
import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { expo } from '@/app.json';
import { root } from './bundler/paths';
import { findBrowser } from './findBrowser';

const images = join(root, 'app', 'images');
const sources = join(images, 'source');
const readDrawing = (name: string) => readFileSync(join(sources, `${name}.svg`), 'utf8');

const letters = readFileSync(
  require.resolve('@fontsource-variable/inter/files/inter-latin-wght-normal.woff2'),
  'base64',
);

const gradient = 'linear-gradient(190deg, #1173BC, #1B409E)';

/** `share`: how much of the side the mark's height takes. Android cuts off all but the middle of its picture. */
const marks = [
  { name: 'icon', side: 1024, share: 0.64, ground: gradient },
  { name: 'icon-android', side: 1024, share: 0.42 },
  { name: 'splash', side: 1024, share: 0.9 },
  // Android takes only the shape, and gives it the color from app.json.
  { name: 'notification', side: 96, share: 0.9 },
  { name: 'favicon', side: 64, share: 0.8, ground: gradient, radius: 14 },
];

interface Drawing {
  html: string;
  path: string;
}

async function draw(browser: Browser, drawings: Drawing[], scale = 1) {
  const page = await browser.newPage({ deviceScaleFactor: scale });
  await page.setContent(`<style>
    @font-face { font-family: Inter; font-weight: 100 900; src: url(data:font/woff2;base64,${letters}) }
    body { margin: 0 }
    main > * { display: flex; align-items: center; justify-content: center }
  </style><main style="width: fit-content"></main>`);
  await page.evaluate(() => document.fonts.load('600 40px Inter'));
  for (const { html, path } of drawings) {
    await page.evaluate(
      ([html, name]) => {
        document.querySelector('main')!.innerHTML = html;
        // The app's name is only in app.json.
        for (const text of document.querySelectorAll('text.name')) text.textContent = name;
      },
      [html, expo.name] as const,
    );
    await page.locator('main').screenshot({ path, omitBackground: true });
  }
  await page.close();
}

function markOf({ name, side, share, ground = 'none', radius = 0 }: (typeof marks)[number]): Drawing {
  const size = `height="${side * share}"`;
  const mark = readDrawing('ic_tolvane_brandmark').replace(/width="\d+" height="\d+"/, size);
  const style = `width: ${side}px; height: ${side}px; background: ${ground}; border-radius: ${radius}px`;
  return { html: `<div style="${style}">${mark}</div>`, path: join(images, 'launcher', `${name}.png`) };
}

async function drawImages() {
  mkdirSync(join(images, 'launcher'), { recursive: true });
  const names = readdirSync(sources).map(file => file.replace('.svg', ''));
  const pictures = (suffix: string) =>
    names.map(name => ({ html: readDrawing(name), path: join(images, `${name}${suffix}.png`) }));
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    await Promise.all([
      draw(browser, pictures('')),
      draw(browser, pictures('@2x'), 2),
      draw(browser, pictures('@3x'), 3),
      draw(browser, marks.map(markOf)),
    ]);
  } finally {
    await browser.close();
  }
}

drawImages().catch(error => {
  console.error(error);
  process.exit(1);
});
