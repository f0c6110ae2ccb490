// `npm start`: the app with all its services on one address, as its users get it.

import { builtApp } from '@/server/web/files';
import { simulatorPage } from '@/server/web/simulatorPage';
import { buildWeb, developmentBuild, webBuild } from './buildWeb';
import { serveOnFixedPort } from './serve';

async function start() {
  await buildWeb();
  await serveOnFixedPort({
    page: simulatorPage({ envFile: '.env.production', live: false }),
    app: builtApp(webBuild, buildCatalogue),
  });
}

let building: Promise<void> | undefined;

/** When somebody first opens it. Its two phones ask at the same moment, and share one build. */
async function buildCatalogue(): Promise<string> {
  building ??= buildWeb(developmentBuild).finally(() => {
    building = undefined;
  });
  await building;
  return developmentBuild;
}

start().catch(error => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
