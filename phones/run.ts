// `npm run phones`: takes an Android phone and an iPhone on the same tour, beside each other. `android` or `ios` leaves
// the other out, and `--pictures` saves each screen.
import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { buildPhones } from '@/scripts/buildPhones';
import { startServer } from '@/server/startServer';
import type { Os } from './types';

const platforms: Os[] = ['android', 'ios'];

/** In a process of its own. Resolves with whether all steps have passed. */
async function takeTour(os: Os, options: string[]): Promise<boolean> {
  // Each phone has its own members and messages, so that one can't change what the other sees.
  const server = await startServer({ port: 0 });
  const tour = spawn(
    process.execPath,
    ['--import', 'tsx', 'phones/tour/takeTour.ts', os, server.url, ...options],
    {
      stdio: ['ignore', 'pipe', 'inherit'],
    },
  );
  createInterface(tour.stdout).on('line', line => console.log(`${os.padEnd(7)} ${line}`));
  const code = await new Promise(resolve => tour.on('close', resolve));
  await server.stop();
  return code === 0;
}

async function run(): Promise<void> {
  const given = process.argv.slice(2);
  const chosen = platforms.filter(os => given.includes(os));
  const options = given.filter(option => option.startsWith('--'));
  await buildPhones();
  const results = await Promise.all((chosen.length ? chosen : platforms).map(os => takeTour(os, options)));
  process.exit(results.every(Boolean) ? 0 : 1);
}

run();
