import type { Opened } from './open';

/** Releases the responses that the server has held back, and stops holding further ones. */
export async function letAnswersGo({ page, server }: Pick<Opened, 'page' | 'server'>): Promise<void> {
  server.world.switches.calls = [];
  await page.request.post(`${server.url}/demo/release`);
}
