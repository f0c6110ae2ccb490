import type { Page } from 'playwright-core';

/**
 * Everything that the browser stores for the app, as text: what an attacker with the computer could read.
 */
export async function readStores(page: Page): Promise<string> {
  for (let attempts = 20; ; attempts--) {
    try {
      return await readStoresNow(page);
    } catch (error) {
      // The app has written to a file that was being read, or deleted it.
      if (attempts === 1 || !/NotReadableError|NotFoundError/.test(String(error))) throw error;
    }
  }
}

async function readStoresNow(page: Page): Promise<string> {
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
