// Test setup: routes the app's requests to the demo server in-process, without a network.
import { fakeHttp, toServiceRequest } from '@/platform/http/index.fake';
import { graphqlRoutes } from '@/server/graphql/routes';
import { identityRoutes } from '@/server/identity/routes';
import { mobileRoutes } from '@/server/mobile/routes';
import { createWorld, type World } from '@/server/world';

/**
 * Returns the world that all three services read from, so a test can look at or change the data
 * behind the answers.
 */
export function connectDemoServices(now = new Date()): World {
  const world = createWorld('demo', now);
  const identity = identityRoutes(() => world);
  const mobile = mobileRoutes(() => world);
  const graphql = graphqlRoutes(() => world);
  // The order matters little between the prefixes, but mobile is the fallback: '/mobile/v2/tenant'
  // matches neither test and lands there.
  const findService = (path: string) =>
    path.startsWith('/identity') ? identity : /^\/(graphql|statements)\b/.test(path) ? graphql : mobile;
  // Resets before the answer is set, so that the reset can't undo it.
  fakeHttp.reset();
  fakeHttp.answer = async asked => {
    const answer = await findService(new URL(asked.url).pathname).request(
      asked.url,
      await toServiceRequest(asked),
    );
    return { status: answer.status, body: await answer.text() };
  };
  return world;
}
