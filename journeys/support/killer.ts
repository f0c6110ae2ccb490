import type { BrowserContext } from 'playwright-core';

/** Ends all processes of a browser at once, as soon as the returned function is called. */
export async function killer(context: BrowserContext) {
  const session = await context.browser()!.newBrowserCDPSession();
  const { processInfo } = await session.send('SystemInfo.getProcessInfo');
  return async () => {
    const closed = context.waitForEvent('close');
    for (const { id } of processInfo) {
      try {
        process.kill(id, 'SIGKILL');
      } catch {
        // This one had ended by itself.
      }
    }
    await closed;
  };
}
