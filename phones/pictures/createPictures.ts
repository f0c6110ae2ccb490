// Saves what is on a phone's screen: `const pictures = createPictures(bundle, folder)`, `pictures.take(phone, 'home')`.
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium, type Page } from 'playwright-core';
import type { Phone } from '@/phones/types';
import type { Size } from '@/phones/views/layout';
import { screen } from '@/phones/views/screen';
import { findBrowser, quietArguments } from '@/scripts/findBrowser';
import { readAssets } from './readAssets';
import { renderPage } from './renderPage';

export interface Pictures {
  /** The app goes on meanwhile. A screen that is still the same isn't saved again. */
  take(phone: Phone, name: string): Promise<void>;
  /** Waits until all are saved. */
  finish(): Promise<void>;
}

/** The web views whose pages run their scripts in the picture. */
const listScripted = (html: string) => [...html.matchAll(/postMessage\(\{tag:(\d+)/g)].map(([, tag]) => tag);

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
  /** The web view's tag. */
  tag: number;
  data: string;
}

/** The scripts of web pages only run in the picture. They tell the app how tall it has to make the page. */
async function passOn(messages: Message[], { views, controls, runtime }: Phone): Promise<void> {
  for (const { tag, data } of messages) {
    const source = views.find(tag)?.props.newSource;
    const sender = controls.listWebPages().find(({ html }) => html === source?.html);
    sender?.post(data);
  }
  await runtime.pass(scriptTime);
}

/** `bundle` is the file that the phone runs. */
export function createPictures(bundle: string, folder: string): Pictures {
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const assets = readAssets(bundle);
  let opening: Promise<Page> | undefined;
  let saved: Promise<unknown> = Promise.resolve();
  const asked = new Set<string | undefined>();
  let count = 0;
  let last = '';

  async function open(): Promise<Page> {
    const browser = await chromium.launch({ executablePath: findBrowser(), args });
    return browser.newPage({ deviceScaleFactor });
  }

  /** Gives what web pages have told the app. */
  async function save(phone: Phone, html: string, name: string, size: Size): Promise<Message[]> {
    opening ??= open();
    const page = await opening;
    const file = join(phone.folder, 'screen.html');
    writeFileSync(file, html);
    await page.setViewportSize(size);
    await page.goto(pathToFileURL(file).href);
    if (listScripted(html).length) await page.waitForTimeout(scriptTime);
    await page.screenshot({ path: join(folder, name) });
    return page.evaluate('messages');
  }

  return {
    async take(phone, name) {
      const file = `${String(count + 1).padStart(3, '0')} ${name}.png`;
      const add = () => {
        last = renderPage(phone, assets);
        const [html, size] = [last, { ...screen }];
        const saving = saved.then(() => save(phone, html, file, size));
        saved = saving;
        return saving;
      };
      if (renderPage(phone, assets) === last) return;
      count++;
      const saving = add();
      // Waiting takes the phone's time, too, so each page is asked only once.
      const isNew = listScripted(last).filter(tag => !asked.has(tag)).length > 0;
      for (const tag of listScripted(last)) asked.add(tag);
      if (!isNew) return;
      const messages = await saving;
      if (!messages.length) return;
      await passOn(messages, phone);
      void add();
    },
    async finish() {
      await saved;
      await (await opening)?.context().browser()?.close();
    },
  };
}
