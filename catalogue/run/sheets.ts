// Sheets of small pictures, one for each look: light beside dark.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Browser } from 'playwright-core';
import type { StoryContext } from '../engine/session';
import { fileName, pictureFile } from './files';
import { looks } from './workbench';

export async function drawSheets(
  browser: Browser,
  folder: string,
  sheets: Map<string, StoryContext[]>,
): Promise<void> {
  const page = await browser.newPage({ viewport: { width: 1800, height: 1000 } });
  for (const { name: look } of looks) {
    for (const [name, stories] of sheets) {
      const sheet = join(folder, fileName(`${name}, ${look}`));
      writeFileSync(
        `${sheet}.html`,
        sheetOf(stories, (story, scheme) => pictureFile(folder, look, story, scheme)),
      );
      await page.goto(pathToFileURL(`${sheet}.html`).href);
      await page.screenshot({ path: `${sheet}.png`, fullPage: true });
    }
  }
  await page.close();
}

const written = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

const sheetOf = (
  stories: StoryContext[],
  file: (story: StoryContext, scheme: string) => string,
) => `<!doctype html>
<meta charset="utf-8">
<style>
  body { display: flex; flex-wrap: wrap; gap: 28px 20px; margin: 24px; font: 12px/1.4 system-ui; background: #dfe2df; }
  figure { width: 332px; margin: 0; }
  img { width: 164px; border-radius: 6px; vertical-align: top; }
  img + img { margin-left: 4px; }
  figcaption { margin-bottom: 6px; }
</style>
${stories
  .map(
    story => `<figure>
  <figcaption><b>${written(story.title)}</b><br>${written(story.story)}</figcaption>
  ${['light', 'dark'].map(scheme => `<img src="${pathToFileURL(file(story, scheme))}">`).join('')}
</figure>`,
  )
  .join('\n')}`;
