// Opens the app for a journey, with its own browser and demo server.
import { cpSync, existsSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestContext } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import { type BrowserContext, chromium, type FrameLocator, type Page } from 'playwright-core';
import { NAVIGATION_THROTTLE_WAIT } from '@/app/design/buttons/throttleNavigate';
import { developmentBuild, webBuild } from '@/scripts/buildWeb';
import { findBrowser, sideBySideArguments } from '@/scripts/findBrowser';
import { type RunningServer, type ServerOptions, startServer } from '@/server/startServer';
import { builtApp } from '@/server/web/files';
import { simulatorPage } from '@/server/web/simulatorPage';
import type { World } from '@/server/world';
import type { Phone } from '@/simulator/types';
import { killer } from './killer';
import { reportFailure } from './report';

export interface Opened {
  server: RunningServer;
  /** The simulator's address, for this browser only. */
  url: string;
  context: BrowserContext;
  page: Page;
  /** What the phone shows. */
  app: FrameLocator;
  /** Does on the phone what its panel does. */
  phone<Call extends keyof Phone>(call: Call, ...args: PhoneArguments<Call>): Promise<void>;
  /** Kills the whole browser, and opens the app in the next one. */
  kill(): Promise<Opened>;
}

type PhoneArguments<Call extends keyof Phone> = Phone[Call] extends (...args: infer Args) => unknown
  ? Args
  : never;

/** A name for this computer that the browser doesn't trust, as it trusts no other machine over plain http. */
export const anotherMachine = 'another.example';

/** Only for a journey that hangs: beside others, a start can take half a minute. */
const patience = 90_000;

const wide = { width: 1280, height: 940 };

export interface SavedPhone {
  /** The browser's profile. */
  profile: string;
  /** The address that the browser has stored the app's data under. */
  url: string;
  /** Tells the services what they knew of the phone. */
  introduceTo(world: World): void;
}

export interface Options extends Partial<ServerOptions> {
  viewport?: typeof wide;
  /** The phone's, such as "Asia/Kolkata"; by default this computer's. */
  timezoneId?: string;
  /** The server of a journey's first phone, so that another one can share it. */
  server?: RunningServer;
  /** To start from a copy of it. */
  saved?: SavedPhone;
}

const simulator = simulatorPage({ envFile: '.env.production', live: false });

export const startDemoServer = (options: Partial<ServerOptions> = {}) =>
  startServer({
    port: 0,
    web: { page: simulator, app: builtApp(webBuild, async () => developmentBuild) },
    allowedHosts: [anotherMachine],
    ...options,
  });

export async function openApp(
  test: TestContext,
  { viewport = wide, timezoneId, server: existingServer, saved, ...options }: Options = {},
): Promise<Opened> {
  const server = existingServer ?? (await startDemoServer(options));
  saved?.introduceTo(server.world);
  const url = saved?.url ?? server.url;
  const profile = mkdtempSync(join(tmpdir(), 'journey-'));
  if (saved) cpSync(saved.profile, profile, { recursive: true });
  let context: BrowserContext | undefined;
  const report = (failed: typeof test) => reportFailure(test, failed, context?.pages() ?? []);
  test.afterEach(step => report(step as typeof test));
  test.after(async () => {
    await report(test);
    await context?.close();
    rmSync(profile, { recursive: true, force: true });
  });
  // After the report, since the app would tell that the server is gone.
  if (!existingServer) test.after(() => server.stop());

  // Browsers store data by address, port included.
  const hosts = [
    `MAP ${anotherMachine} 127.0.0.1`,
    `MAP ${new URL(url).host} 127.0.0.1:${new URL(server.url).port}`,
  ];

  async function launch(): Promise<Opened> {
    const launched = await launchBrowser(profile, hosts, { viewport, timezoneId });
    context = launched;
    const kill = () =>
      killer(launched)
        .then(killNow => killNow())
        .then(launch);
    return { server, url, context, kill, ...(await openPage(context, url)) };
  }
  return launch();
}

/** The default from Chrome 158 on: a page in a frame needs a press in it, or a permission, to take the focus. */
const newerFocusRule = '--enable-blink-features=BlockingFocusWithoutUserActivation';

/**
 * Entries of chrome://flags, with the number of their choice "Disabled". Otherwise each window loads pages of its own for
 * the address bar's suggestions, which costs as much as the start of the browser. The switch `--disable-features` would
 * replace Playwright's.
 */
const withoutSuggestions = [
  'webui-omnibox-popup@2',
  'webui-omnibox-aim-popup@2',
  'webui-omnibox-full-popup@4',
];

export async function launchBrowser(
  profile: string,
  hosts: string[] = [],
  { viewport = wide, timezoneId }: Pick<Options, 'viewport' | 'timezoneId'> = {},
): Promise<BrowserContext> {
  const settings = join(profile, 'Local State');
  if (!existsSync(settings)) {
    writeFileSync(settings, JSON.stringify({ browser: { enabled_labs_experiments: withoutSuggestions } }));
  }
  const context = await chromium.launchPersistentContext(profile, {
    executablePath: findBrowser(),
    viewport,
    timezoneId,
    reducedMotion: 'reduce',
    args: [...sideBySideArguments, newerFocusRule, `--host-resolver-rules=${hosts}`],
  });
  context.setDefaultTimeout(patience);
  return context;
}

/** Another tab of the same browser. */
export async function openPage(context: BrowserContext, url: string) {
  const page = context.pages().find(it => it.url() === 'about:blank') ?? (await context.newPage());
  await page.goto(url);
  return {
    page,
    app: page.frameLocator('iframe'),
    phone: async <Call extends keyof Phone>(call: Call, ...args: PhoneArguments<Call>) => {
      await page.evaluate(
        ([name, given]) =>
          (window.phone as unknown as Record<string, (...args: unknown[]) => unknown>)[name]!(...given),
        [call as string, args as unknown[]] as const,
      );
      // No faster than a person: a screen that has just opened another ignores the next press as a double one.
      if (call === 'back') await pause(NAVIGATION_THROTTLE_WAIT);
    },
  };
}
