// Opens the app for a journey, with its own browser and demo server.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestContext } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import { type BrowserContext, chromium, type FrameLocator, type Page } from 'playwright-core';
import { NAVIGATION_THROTTLE_WAIT } from '@/app/design/buttons/throttleNavigate';
import { developmentBuild, webBuild } from '@/scripts/buildWeb';
import { findBrowser, quietArguments } from '@/scripts/findBrowser';
import { type RunningServer, type ServerOptions, startServer } from '@/server/startServer';
import { builtApp } from '@/server/web/files';
import { simulatorPage } from '@/server/web/simulatorPage';
import type { Phone } from '@/simulator/types';
import { killer } from './killer';
import { reportFailure } from './report';

export interface Opened {
  server: RunningServer;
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

interface Options extends Partial<ServerOptions> {
  viewport?: typeof wide;
  /** The phone's, such as "Asia/Kolkata"; by default this computer's. */
  timezoneId?: string;
  /** Of a journey's first phone, for another one. */
  server?: RunningServer;
}

export async function openApp(
  test: TestContext,
  { viewport = wide, timezoneId, server: existingServer, ...options }: Options = {},
): Promise<Opened> {
  const web = {
    page: simulatorPage({ envFile: '.env.production', live: false }),
    app: builtApp(webBuild, async () => developmentBuild),
  };
  const server =
    existingServer ?? (await startServer({ port: 0, web, allowedHosts: [anotherMachine], ...options }));
  const profile = mkdtempSync(join(tmpdir(), 'journey-'));
  let context: BrowserContext | undefined;
  test.after(async () => {
    await reportFailure(test, context?.pages() ?? []);
    await context?.close();
    rmSync(profile, { recursive: true, force: true });
  });
  // After the report, since the app would tell that the server is gone.
  if (!existingServer) test.after(() => server.stop());

  async function launch(): Promise<Opened> {
    const launched = await chromium.launchPersistentContext(profile, {
      executablePath: findBrowser(),
      viewport,
      timezoneId,
      reducedMotion: 'reduce',
      args: [...quietArguments, `--host-resolver-rules=MAP ${anotherMachine} 127.0.0.1`],
    });
    launched.setDefaultTimeout(patience);
    context = launched;
    const kill = () =>
      killer(launched)
        .then(killNow => killNow())
        .then(launch);
    return { server, context, kill, ...(await openPage(context, server.url)) };
  }
  return launch();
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
