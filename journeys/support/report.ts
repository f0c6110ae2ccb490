// The report of a failed journey: what the phone showed, and how to run this journey alone.
import { join, relative } from 'node:path';
import type { TestContext } from 'node:test';
import type { Page } from 'playwright-core';
import { withTimeout } from '@/lib/async/withTimeout';
import { root } from '@/scripts/bundler/paths';

/** For a page that has hung up. */
const timeout = 5_000;

const longestText = 1_500;

/** Then a press waits in vain, whatever the app does. */
export const stoppedDrawing = 'The browser has stopped drawing.';

/** A journey may have several phones. */
let pictures = 0;

/** Does nothing for a journey that passed, or a step of one. */
export async function reportFailure(journey: TestContext, failed: TestContext, pages: Page[]): Promise<void> {
  // Missing in Node's types.
  const { error } = failed as TestContext & { error?: unknown };
  if (!error) return;
  const { name, filePath = '' } = journey;
  const drawn = await Promise.all(pages.map(isDrawn));
  if (drawn.includes(false)) failed.diagnostic(stoppedDrawing);
  for (const page of pages) {
    const picture = join('build', 'journeys', `${name.replace(/\W+/g, '-')}-${++pictures}.png`);
    failed.diagnostic(`The phone showed: ${await readTexts(page)}`);
    const isSaved = await page.screenshot({ path: join(root, picture), timeout }).catch(() => undefined);
    if (isSaved) failed.diagnostic(`Screenshot: ${picture}`);
  }
  // A shell and a regular expression read these differently.
  const pattern = name.replace(/[^\w ,]/g, '.');
  const file = relative(root, filePath);
  failed.diagnostic(`Run it alone: npx tsx --test --test-name-pattern="${pattern}" ${file}`);
}

/** A page that has hung up counts as drawn, since that may be the app's fault. */
function isDrawn(page: Page): Promise<boolean> {
  const answer = page.evaluate(
    wait =>
      new Promise<boolean>(resolve => {
        requestAnimationFrame(() => resolve(true));
        setTimeout(() => resolve(false), wait);
      }),
    timeout,
  );
  return withTimeout(answer, 2 * timeout, 'The page has hung up').catch(() => true);
}

/** What a screen reader would read out, without the roles. */
async function readTexts(page: Page): Promise<string> {
  try {
    // The catalogue has two.
    const phone = page.frameLocator('iframe').first();
    const snapshot = await phone.locator('body').ariaSnapshot({ timeout });
    let last = '';
    const texts: string[] = [];
    for (const line of snapshot.split('\n')) {
      const [, name, content] = /"(.*)"|: (.+)$/.exec(line) ?? [];
      const text = name ?? content;
      // A button's name repeats what is in it.
      if (!text || last.includes(text)) continue;
      texts.push(text);
      last = text;
    }
    return texts.join(' | ').slice(0, longestText);
  } catch (error) {
    return `nothing that can be read (${error})`;
  }
}
