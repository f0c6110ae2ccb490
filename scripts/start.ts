// `npm start`: the app with all its services on one address, as its users get it.

import { builtApp } from '@/server/web/files';
import { simulatorPage } from '@/server/web/simulatorPage';
import { buildWeb, developmentBuild, webBuild } from './buildWeb';
import { serveOnFixedPort } from './serve';

async function start() {
  await buildWeb();
  await serveOnFixedPort({
    page: simulatorPage({ envFile: '.env.production', live: false }),
    app: builtApp(webBuild, buildForDevelopers),
  });
}

let building: Promise<void> | undefined;

/** On first use. The catalogue's two phones ask at the same moment, and share one build. */
async function buildForDevelopers(): Promise<string> {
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
