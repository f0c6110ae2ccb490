import type { Opened } from './open';

/** The answers that the server has held back come, and it holds no more. */
export async function letAnswersGo({ page, server }: Pick<Opened, 'page' | 'server'>): Promise<void> {
  server.world.switches.calls = [];
  await page.request.post(`${server.url}/demo/release`);
}
