// Starts the demo server: all of the app's remote services on one local address, with demo churches.
import type { Server } from 'node:http';
import { type HttpBindings, serve } from '@hono/node-server';
import { Hono } from 'hono';
import { troubledCalls } from './calls';
import { churchRoutes } from './churchRoutes';
import { demoRoutes } from './demo';
import { droppedCalls } from './droppedCalls';
import { graphqlRoutes } from './graphql/routes';
import { hmtRoutes } from './hmt/routes';
import { hostedRoutes } from './hosted/routes';
import { identityRoutes } from './identity/routes';
import { inspectorRoutes } from './inspector';
import { mediaRoutes } from './media/routes';
import { mobileRoutes } from './mobile/routes';
import { recorderRoutes } from './recorder';
import { refuseForeignHost, refuseForeignWrites, refuseMalformedPath } from './requestGuard';
import { siteRoutes } from './sites/routes';
import { type WebApp, webRoutes } from './web/routes';
import { createWorld, type World } from './world';
import { WrongCall } from './wrongCall';

export interface ServerOptions {
  /** 0 takes any free port. */
  port: number;
  scenario?: string;
  now?: Date;
  /** The app to serve; without it only the services answer. */
  web?: WebApp;
  /** Host names to answer to beside localhost. With `HOST` set, every name is answered. */
  allowedHosts?: string[];
}

export interface RunningServer {
  url: string;
  /** The present world: a scenario that is started by name replaces it. */
  readonly world: World;
  stop(): Promise<void>;
}

export async function startServer(options: ServerOptions): Promise<RunningServer> {
  let world = createWorld(options.scenario ?? 'demo', options.now ?? new Date());
  const present = () => world;

  const app = new Hono<{ Bindings: HttpBindings }>();
  if (!process.env.HOST) app.use(refuseForeignHost(options.allowedHosts));
  app.use(refuseMalformedPath, refuseForeignWrites, droppedCalls, troubledCalls(present));
  app.route(
    '/demo',
    demoRoutes(present, next => {
      world = next;
    }),
  );
  app.route('/', identityRoutes(present));
  // Before the mobile API, which refuses every path that it doesn't know.
  app.route('/', hostedRoutes(present));
  app.route('/', mobileRoutes(present));
  app.route('/', hmtRoutes(present));
  app.route('/', graphqlRoutes(present));
  app.route('/recorder', recorderRoutes(present));
  app.route('/inspector', inspectorRoutes(present));
  app.route('/', churchRoutes(present));
  app.route('/media', mediaRoutes());
  app.route('/sites', siteRoutes());
  if (options.web) app.route('/', webRoutes(options.web));
  app.onError((error, c) => {
    if (error instanceof WrongCall) {
      const { message } = error;
      world.recorder.wrongCalls.unshift({ call: `${c.req.method} ${c.req.path}`, message });
      return c.json({ code: 'WrongCall', message }, 400);
    }
    console.error(`${c.req.method} ${c.req.path}:`, error);
    return c.json({ code: 'ServerError', message: error.message }, 500);
  });

  const hostname = process.env.HOST ?? '127.0.0.1';
  const server = await new Promise<Server>((resolve, reject) => {
    const starting = serve({ fetch: app.fetch, port: options.port, hostname }, () =>
      resolve(starting),
    ) as Server;
    starting.once('error', reject);
  });
  options.web?.attach?.(server);

  const address = server.address();
  const port = typeof address === 'object' && address ? address.port : options.port;
  return {
    url: `http://${process.env.HOST ? hostname : 'localhost'}:${port}`,
    get world() {
      return world;
    },
    stop: () =>
      new Promise((resolve, reject) => {
        server.close(error => (error ? reject(error) : resolve()));
        server.closeAllConnections();
      }),
  };
}
