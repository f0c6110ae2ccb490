// Test setup: routes the app's requests to the demo server in-process, without a network.
import { fakeHttp } from '@/platform/http/index.fake';
import { identityRoutes } from '@/server/identity/routes';
import { mobileRoutes } from '@/server/mobile/routes';
import { createWorld, type World } from '@/server/world';

export function connectDemoServices(now = new Date()): World {
  const world = createWorld('demo', now);
  const services = [identityRoutes, mobileRoutes].map(routes => routes(() => world));
  fakeHttp.reset();
  fakeHttp.answer = async ({ url, ...request }) => {
    const service = services[new URL(url).pathname.startsWith('/identity') ? 0 : 1]!;
    const answer = await service.request(url, request);
    return { status: answer.status, body: await answer.text() };
  };
  return world;
}
