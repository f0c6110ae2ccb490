// Test setup: routes the app's requests to the demo server in-process, without a network.
import { fakeHttp, toServiceRequest } from '@/platform/http/index.fake';
import { identityRoutes } from '@/server/identity/routes';
import { mobileRoutes } from '@/server/mobile/routes';
import { createWorld, type World } from '@/server/world';

export function connectDemoServices(now = new Date()): World {
  const world = createWorld('demo', now);
  const services = [identityRoutes, mobileRoutes].map(routes => routes(() => world));
  fakeHttp.reset();
  fakeHttp.answer = async asked => {
    const service = services[new URL(asked.url).pathname.startsWith('/identity') ? 0 : 1]!;
    const answer = await service.request(asked.url, await toServiceRequest(asked));
    return { status: answer.status, body: await answer.text() };
  };
  return world;
}
