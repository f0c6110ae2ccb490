// `npm run bench`: prints what things cost, each with its bound, and fails above it.
import { buildWeb } from '../scripts/buildWeb';
import { contentPathFigures } from './contentPath.bench';
import { databaseFigures } from './database.bench';
import { finderFigures } from './finder.bench';
import { freshTokenFigures } from './freshToken.bench';
import { listFigures } from './lists.bench';
import { messagesFigures } from './messages.bench';
import { newContentFigures } from './newContent.bench';
import { savedStateFigures } from './savedState.bench';
import { startFigures } from './start.bench';
import type { Figure } from './support/figure';
import { slowBrowser } from './support/slowBrowser';
import { tabsFigures } from './tabs.bench';
import { telemetryFigures } from './telemetry.bench';

const benches = {
  start: startFigures,
  savedState: savedStateFigures,
  telemetry: telemetryFigures,
  database: databaseFigures,
  messages: messagesFigures,
  newContent: newContentFigures,
  freshToken: freshTokenFigures,
  contentPath: contentPathFigures,
  lists: listFigures,
  tabs: tabsFigures,
  finder: finderFigures,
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
  await buildWeb();
  const browser = await slowBrowser();
  const figures: Figure[] = [];
  for (const [name, bench] of Object.entries(benches)) {
    if (wanted.length && !wanted.includes(name)) continue;
    const measured = await bench(browser);
    measured.forEach(print);
    figures.push(...measured);
  }
  await browser.close();
  if (figures.some(figure => timesOf(figure) > figure.bound)) process.exitCode = 1;
}

run().catch(error => {
  console.error(error);
  process.exit(1);
});
