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

/** What the scripts of a web page may take. */
const scriptTime = 200;

const args = [
  ...quietArguments,
  // Letters keep their widths at each size, as on a phone.
  '--font-render-hinting=none',
  // Embedded pages of other servers would hold up the picture.
  '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost',
];

interface Message {
  /** Of the web view. */
  tag: number;
  data: string;
}

/** The scripts of web pages only run in the picture. They tell the app how tall it has to make the page. */
async function passMessages(phone: Phone, page: Page): Promise<boolean> {
  const isSilent = (await page.locator('iframe').count()) === 0;
  if (isSilent) return false;
  await page.waitForTimeout(scriptTime);
  const messages: Message[] = await page.evaluate('messages');
  for (const { tag, data } of messages) {
    const source = phone.views.find(tag)?.props.newSource;
    const sender = phone.controls.listWebPages().find(({ html }) => html === source?.html);
    sender?.post(data);
  }
  await phone.runtime.pass(scriptTime);
  return messages.length > 0;
}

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

  async function show(phone: Phone, page: Page): Promise<void> {
    const file = join(phone.folder, 'screen.html');
    writeFileSync(file, renderPage(phone, assets));
    await page.setViewportSize(screen);
    await page.goto(pathToFileURL(file).href);
  }

  return async (phone, name) => {
    opening ??= open();
    const page = await opening;
    await show(phone, page);
    if (await passMessages(phone, page)) await show(phone, page);
    const number = String(++count).padStart(2, '0');
    await page.screenshot({ path: join(folder, `${number} ${name}.png`) });
  };
}
