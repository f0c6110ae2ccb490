// The benchmark rig: a Chromium throttled like an old phone, and the demo server with the built app.
import { chromium, type Page } from 'playwright-core';
import { webBuild } from '@/scripts/buildWeb';
import { bundleDatabaseWorker, bundlePart } from '@/scripts/bundlePart';
import { reactCompiler } from '@/scripts/bundler/reactCompiler';
import { findBrowser, quietArguments } from '@/scripts/findBrowser';
import { type RunningServer, startServer } from '@/server/startServer';
import { builtApp } from '@/server/web/files';
import { type Figure, inTurn, type Pair } from './figure';
import { throttle } from './throttle';

declare const bench: typeof import('./loadPage');

type Args<Act> = Act extends (...args: infer Given) => unknown ? Given : never;
type Result<Act> = Act extends (...args: never) => infer Answer ? Awaited<Answer> : never;

/** A file of `pages/`, running in a browser of its own. */
export interface Part<Exports> {
  page: Page;
  run<Name extends keyof Exports>(name: Name, ...args: Args<Exports[Name]>): Promise<Result<Exports[Name]>>;
  /** Runs two of its measurements in turn. */
  compare(rounds: number, one: keyof Exports, other: keyof Exports): Promise<Pair>;
  close(): Promise<void>;
}

export interface Rig {
  server: RunningServer;
  /** A page with nothing stored and nothing cached. */
  newPage(settings?: { isThrottled?: boolean }): Promise<Page>;
  /** Runs parts of the app without the app around them. They find `content` at "/content/bench". */
  open<Exports>(file: string, content?: Buffer): Promise<Part<Exports>>;
}

export type Bench = (rig: Rig) => Promise<Figure[]>;

/** The services, and at "/app" the build in that folder. */
export const serveBuild = (folder: string) =>
  startServer({
    port: 0,
    web: { page: { html: async () => '', file: async () => undefined }, app: builtApp(folder) },
  });

const bundle = () =>
  Promise.all([
    bundlePart('bench/support/loadPage.ts', 'bench', { plugins: [reactCompiler()] }),
    bundleDatabaseWorker(),
  ]);

let bundled: ReturnType<typeof bundle> | undefined;

/** Each bench gets a rig of its own, so that none finds what another has left. */
export async function measure(figures: Bench): Promise<Figure[]> {
  bundled ??= bundle();
  const [{ script, style }, worker] = await bundled;
  const server = await serveBuild(webBuild);
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: quietArguments,
  });

  async function newPage({ isThrottled = true } = {}) {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    if (isThrottled) await throttle(page);
    return page;
  }

  async function open<Exports>(file: string, content?: Buffer): Promise<Part<Exports>> {
    const page = await newPage();
    await page.route('**/worker', route => route.fulfill({ contentType: 'text/javascript', body: worker }));
    if (content) await page.route('**/content/bench', route => route.fulfill({ body: content }));
    // Any address will do: only a page with an address can store something.
    await page.goto(`${server.url}/demo/switches`);
    await page.addStyleTag({ content: style });
    await page.addScriptTag({ content: script });
    await page.evaluate(it => bench.load(it), file);

    const run = async <Answer>(name: keyof Exports, ...args: unknown[]) =>
      (await page.evaluate(it => bench.run(it.name, it.args), { name: String(name), args })) as Answer;
    return {
      page,
      run,
      compare: (rounds, one, other) =>
        inTurn(
          rounds,
          () => run(one),
          () => run(other),
        ),
      close: () => page.close(),
    };
  }

  try {
    return await figures({ server, newPage, open });
  } finally {
    await browser.close();
    await server.stop();
  }
}
