// `npm run dev`: the demo server on the usual address, with the app served by Metro with fast refresh.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { metroApp } from '@/server/web/metro';
import { simulatorPage } from '@/server/web/simulatorPage';
import { root } from './bundler/paths';
import { expo, expoEnvironment } from './expoCli';
import { serveOnFixedPort } from './serve';

const envFile = '.env';

const freePort = () =>
  new Promise<number>((resolve, reject) => {
    const probe = createServer().once('error', reject);
    probe.listen(0, '127.0.0.1', () => {
      const address = probe.address();
      probe.close(() => resolve(typeof address === 'object' && address ? address.port : 0));
    });
  });

const answers = (url: string) =>
  fetch(url).then(
    answer => answer.ok,
    () => false,
  );

async function dev() {
  const port = await freePort();
  const metro = spawn(process.execPath, expo('start', '--localhost', '--port', String(port)), {
    cwd: root,
    // Metro watches no files where it takes the run for a test machine.
    env: { ...process.env, ...expoEnvironment, CI: 'false', EXPO_PUBLIC_ENV_FILE: envFile },
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  metro.on('exit', code => process.exit(code ?? 1));
  process.on('exit', () => metro.kill());
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());

  const metroUrl = `http://localhost:${port}`;
  while (!(await answers(`${metroUrl}/status`))) await wait(200);
  await serveOnFixedPort({ page: simulatorPage({ envFile, live: true }), ...metroApp(metroUrl) });
}

dev().catch(error => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
