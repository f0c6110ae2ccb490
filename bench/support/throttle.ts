// Slows a page down to the speed of an old phone, but for what only leads up to a measurement.
import type { CDPSession, Page } from 'playwright-core';

const timesSlower = 4;

const sessions = new WeakMap<Page, CDPSession>();

const setRate = (page: Page, rate: number) =>
  sessions.get(page)?.send('Emulation.setCPUThrottlingRate', { rate });

export async function throttle(page: Page): Promise<void> {
  sessions.set(page, await page.context().newCDPSession(page));
  await setRate(page, timesSlower);
}

export async function atFullSpeed<Result>(page: Page, prepare: () => Promise<Result>): Promise<Result> {
  await setRate(page, 1);
  const result = await prepare();
  await setRate(page, timesSlower);
  return result;
}
