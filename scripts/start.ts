// `npm start`: the app with all its services on one address, as its users get it.

import { builtApp } from '../server/web/files';
import { phonePage } from '../server/web/phonePage';
import { buildWeb, developmentBuild, webBuild } from './buildWeb';
import { serveOnFixedPort } from './serve';

async function start() {
  await buildWeb();
  await serveOnFixedPort({
    page: phonePage({ envFile: '.env.production', live: false }),
    app: builtApp(webBuild, async () => {
      await buildWeb(developmentBuild);
      return developmentBuild;
    }),
  });
}

start().catch(error => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
