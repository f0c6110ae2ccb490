// Builds contact sheets of the screenshots: light beside dark, by title, with small stories cropped.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Browser } from 'playwright-core';
import { groupBy } from '@/catalogue/engine/groupBy';
import { fileName, pictureFile } from './files';
import { phone, picture, type Visit } from './workbench';

export async function writeContactSheets(
  browser: Browser,
  folder: string,
  sheets: Map<string, Visit[]>,
): Promise<void> {
  // One page renders the sheets in turn. Each is written as HTML and opened from disk, so its file
  // URLs for the pictures can load, and `goto` waits for them before the screenshot is taken.
  const page = await browser.newPage({ viewport: { width: 1920, height: 400 } });
  // Zero means no limit, as a sheet with many large pictures may load slowly.
  page.setDefaultTimeout(0);
  for (const [name, visits] of sheets) {
    const sheet = join(folder, fileName(name));
    writeFileSync(`${sheet}.html`, sheetOf(name, visits, folder));
    await page.goto(pathToFileURL(`${sheet}.html`).href);
    await page.screenshot({ path: `${sheet}.png`, fullPage: true });
  }
  await page.close();
}

/**
 * Used both for the CSS width and for the height in `sectionOf`; the two must agree, or the crop
 * is wrong.
 */
const pictureWidth = 340;
const columns = 5;

/**
 * The ampersand goes first, or the one in `&lt;` would be escaped again.
 */
const written = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

/** The pictures of one title's stories have the same height: the whole phone, unless all are small. */
function sectionOf(title: string, visits: Visit[], folder: string) {
  const depth = Math.max(...visits.map(visit => visit.depth));
  // Below 422 points the deepest story sets the height, with 40 to spare. A depth of 240 shows
  // 280, which at 340 of 784 pixels wide is 121 high; a whole phone is 366. A visit that broke has
  // depth 0 and doesn't raise it.
  const shown = depth < phone.height / 2 ? depth + 40 : phone.height;
  const height = Math.round((shown * pictureWidth) / picture.width);
  const figures = visits.map(
    visit => `<figure${visit.faults.length ? ' class="failed"' : ''}>
      <img src="${pathToFileURL(pictureFile(folder, visit.look, visit))}" height="${height}" alt="light and dark">
      <figcaption>${written(visit.story)}</figcaption>
    </figure>`,
  );
  // Seven stories span five columns and wrap onto a second row.
  const place = `grid-column: span ${Math.min(columns, visits.length)}`;
  return `<section style="${place}"><h2>${written(title)}</h2>${figures.join('')}</section>`;
}

/**
 * The dense flow lets a later, narrower title fill a gap, so titles may stand out of order.
 */
const sheetOf = (name: string, visits: Visit[], folder: string) => `<!doctype html>
<meta charset="utf-8">
<title>${written(name)}</title>
<style>
  body { display: grid; grid: auto-flow dense / repeat(${columns}, ${pictureWidth}px); gap: 32px 24px;
    justify-content: center; margin: 40px 0; font: 12px/1.4 system-ui; color: #1b211e; background: #e3e6e3; }
  section { display: grid; grid-template-columns: subgrid; align-content: start; row-gap: 16px; }
  h1, h2 { grid-column: 1 / -1; margin: 0; font-weight: 600; }
  h2 { margin-bottom: -8px; font-size: 13px; overflow-wrap: anywhere; }
  figure { margin: 0; }
  img { width: ${pictureWidth}px; border-radius: 6px; object-fit: cover; object-position: top; box-shadow: 0 1px 2px #0003; }
  figcaption { margin-top: 6px; color: #59635d; }
  .failed img { outline: 3px solid #a62b21; }
</style>
<h1>${written(name)}</h1>
${[...groupBy(visits, ({ title }) => title)].map(([title, ofTitle]) => sectionOf(title, ofTitle, folder)).join('\n')}`;
