// `npm run phones`: takes an Android phone and an iPhone on the same tour. `android` or `ios` leaves the other out.
import { buildPhones, findPhoneBundle } from '@/scripts/buildPhones';
import { readOptions } from './tour/options';
import { takeTours } from './tour/takeTours';
import type { Os } from './types';

const platforms: Os[] = ['android', 'ios'];

async function run(): Promise<void> {
  const given = process.argv.slice(2);
  const { positionals } = readOptions(given);
  const chosen = platforms.filter(os => positionals.includes(os));
  await buildPhones();
  const bundles = (chosen.length ? chosen : platforms).map(os => [os, findPhoneBundle(os)]);
  const hasPassed = await takeTours(Object.fromEntries(bundles), given);
  process.exit(hasPassed ? 0 : 1);
}

run();
