import type { Page } from 'playwright-core';

/**
 * Everything that the browser stores for the app, as text: what an attacker with the computer could read.
 */
export async function readStores(page: Page): Promise<string> {
  const cookiesAndDatabases = await page.context().storageState({ indexedDB: true });
  const session = await page.evaluate(() => JSON.stringify(sessionStorage));
  const files = await page.evaluate(async () => {
    const texts: string[] = [];
    const folders = [await navigator.storage.getDirectory()];
    for (const folder of folders) {
      for await (const entry of folder.values()) {
        if (entry.kind === 'directory') folders.push(entry);
        else texts.push(await (await entry.getFile()).text());
      }
    }
    return texts;
  });
  return [JSON.stringify(cookiesAndDatabases), session, ...files].join('\n');
}
