// Saves what is on a phone's screen: `const picture = createPictures(bundle, folder)`, then `picture(phone, 'home')`.
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium, type Page } from 'playwright-core';
import { findBrowser, quietArguments } from '@/scripts/findBrowser';
import type { Phone } from '../types';
import { screen } from '../views/screen';
import { readAssets } from './readAssets';
import { renderPage } from './renderPage';

export type Picture = (phone: Phone, name: string) => Promise<void>;

const deviceScaleFactor = 2;

const args = [
  ...quietArguments,
  // Letters keep their widths at each size, as on a phone.
  '--font-render-hinting=none',
  // Embedded pages of other servers would hold up the picture.
  '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost',
];

/** All pictures share a browser, which ends with the process. `bundle` is the file that the phone runs. */
export function createPictures(bundle: string, folder: string): Picture {
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const assets = readAssets(bundle);
  let opening: Promise<Page> | undefined;
  let count = 0;

  async function open(): Promise<Page> {
    const browser = await chromium.launch({ executablePath: findBrowser(), args });
    return browser.newPage({ deviceScaleFactor });
  }

  return async (phone, name) => {
    opening ??= open();
    const file = join(phone.folder, 'screen.html');
    writeFileSync(file, renderPage(phone, assets));
    const page = await opening;
    await page.setViewportSize(screen);
    await page.goto(pathToFileURL(file).href);
    const number = String(++count).padStart(2, '0');
    await page.screenshot({ path: join(folder, `${number} ${name}.png`) });
  };
}
