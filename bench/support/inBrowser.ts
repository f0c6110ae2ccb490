// Runs parts of the app in a browser without the app around them.
import type { Page } from 'playwright-core';
import { bundlePart } from '../../scripts/bundlePart';

/** Bundles a file of this folder, with the browser's twins, into the page; its exports become `window.bench`. */
export async function loadInto(page: Page, file: string): Promise<void> {
  const { script, style } = await bundlePart(`bench/${file}`, 'bench');
  if (style) await page.addStyleTag({ content: style });
  await page.addScriptTag({ content: script });
}
