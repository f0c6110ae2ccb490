// `npm run phones`: takes an Android phone and an iPhone on the same tour. `android` or `ios` leaves the other out, and
// `-- --catalogue` shows them every component instead.
import { buildPhones, developmentPhones, findPhoneBundle } from '@/scripts/buildPhones';
import { showCatalogue } from './catalogue/showCatalogue';
import { readOptions } from './tour/options';
import { takeTours } from './tour/takeTours';
import type { Os } from './types';

const platforms: Os[] = ['android', 'ios'];

async function run(): Promise<void> {
  const given = process.argv.slice(2);
  const { positionals, values } = readOptions(given);
  const chosen = platforms.filter(os => positionals.includes(os));
  const [build, show] = values.catalogue ? [developmentPhones, showCatalogue] : [undefined, takeTours];
  await buildPhones(build);
  const bundles = (chosen.length ? chosen : platforms).map(os => [os, findPhoneBundle(os, build)]);
  const hasPassed = await show(Object.fromEntries(bundles), given);
  process.exit(hasPassed ? 0 : 1);
}

run();
