// `npm run bench`: prints each measurement with its bound, and fails if one exceeds it.
import { buildWeb } from '@/scripts/buildWeb';
import { church } from './church.bench';
import { contentPath } from './contentPath.bench';
import { database } from './database.bench';
import { finder } from './finder.bench';
import { freshToken } from './freshToken.bench';
import { lists } from './lists.bench';
import { look } from './look.bench';
import { messages } from './messages.bench';
import { newContent } from './newContent.bench';
import { savedState } from './savedState.bench';
import { start } from './start.bench';
import type { Figure } from './support/figure';
import { measure } from './support/rig';
import { tabs } from './tabs.bench';
import { telemetry } from './telemetry.bench';

const benches = {
  start,
  church,
  savedState,
  telemetry,
  look,
  database,
  messages,
  newContent,
  freshToken,
  contentPath,
  lists,
  tabs,
  finder,
};

/** `npm run bench -- start` measures that alone. */
const wanted = process.argv.slice(2);

const timesOf = ({ measured, against }: Figure) => measured / against;

function print(figure: Figure) {
  const { name, unit, measured, against, bound } = figure;
  const times = timesOf(figure);
  const amounts = `${measured.toFixed(1)} ${unit} against ${against.toFixed(1)} ${unit}`;
  console.log(
    `${times <= bound ? '✓' : '✗'} ${name}: ${times.toFixed(2)} times (at most ${bound}), ${amounts}`,
  );
}

async function run() {
  const unknown = wanted.find(name => !(name in benches));
  if (unknown) throw new Error(`There is no bench "${unknown}", only ${Object.keys(benches).join(', ')}.`);
  await buildWeb();
  const figures: Figure[] = [];
  for (const [name, bench] of Object.entries(benches)) {
    if (wanted.length && !wanted.includes(name)) continue;
    const measured = await measure(bench);
    measured.forEach(print);
    figures.push(...measured);
  }
  if (figures.some(figure => timesOf(figure) > figure.bound)) process.exitCode = 1;
}

run().catch(error => {
  console.error(error);
  process.exit(1);
});
