// `npm run bench`: prints each measurement with its bound, and fails if one exceeds it.
// `npm run bench -- phoneStart --tasks --renders` adds the details of a phone's start.
import { buildWeb } from '@/scripts/buildWeb';
import { attendance } from './attendance.bench';
import { audio } from './audio.bench';
import { checkin } from './checkin.bench';
import { church } from './church.bench';
import { churchManagement } from './churchManagement.bench';
import { contentPath } from './contentPath.bench';
import { database } from './database.bench';
import { events } from './events.bench';
import { finder } from './finder.bench';
import { forms } from './forms.bench';
import { freshToken } from './freshToken.bench';
import { giving } from './giving.bench';
import { groupEvents } from './groupEvents.bench';
import { groups } from './groups.bench';
import { home } from './home.bench';
import { inbox } from './inbox.bench';
import { item } from './item.bench';
import { leaks } from './leaks.bench';
import { legal } from './legal.bench';
import { lists } from './lists.bench';
import { look } from './look.bench';
import { messages } from './messages.bench';
import { newContent } from './newContent.bench';
import { phoneOptions, phoneStart } from './phoneStart.bench';
import { profileEdit } from './profileEdit.bench';
import { savedState } from './savedState.bench';
import { serving } from './serving.bench';
import { settings } from './settings.bench';
import { start } from './start.bench';
import type { Figure } from './support/figure';
import { measure } from './support/rig';
import { swipeableRows } from './swipeableRows.bench';
import { tabs } from './tabs.bench';
import { telemetry } from './telemetry.bench';
import { video } from './video.bench';

/** What users feel: start-up, opening a screen, scrolling and animations, and an app that grows slow with use. */
const defaultBenches = {
  start,
  church,
  churchManagement,
  groups,
  groupEvents,
  serving,
  checkin,
  attendance,
  look,
  messages,
  newContent,
  home,
  lists,
  item,
  inbox,
  audio,
  tabs,
  events,
  finder,
  profileEdit,
  giving,
  forms,
  swipeableRows,
  settings,
  video,
  legal,
  leaks,
};

/** The others measure single layers, and run only by name. */
const benches = { ...defaultBenches, savedState, telemetry, database, freshToken, contentPath };

/** This one needs no browser. */
const phoneBench = 'phoneStart';

const given = process.argv.slice(2);
const names = given.filter(name => !phoneOptions.includes(name));

/** `npm run bench -- start` runs that one alone. */
const wanted = names.length ? names : [phoneBench, ...Object.keys(defaultBenches)];

const isTooHigh = (figure: Figure) =>
  !('bound' in figure
    ? figure.measured / figure.against <= figure.bound
    : figure.measured <= (figure.budget ?? Number.POSITIVE_INFINITY));

function format(figure: Figure): string {
  const { name, unit, measured } = figure;
  const amount = `${measured.toFixed(1)} ${unit}`;
  const mark = isTooHigh(figure) ? '✗' : '✓';
  if ('bound' in figure) {
    const times = `${(measured / figure.against).toFixed(2)} times (at most ${figure.bound})`;
    return `${mark} ${name}: ${times}, ${amount} against ${figure.against.toFixed(1)} ${unit}`;
  }
  return figure.budget === undefined
    ? `· ${name}: ${amount}`
    : `${mark} ${name}: ${amount} (at most ${figure.budget})`;
}

async function run() {
  const known = [phoneBench, ...Object.keys(benches)];
  const unknown = wanted.find(name => !known.includes(name));
  if (unknown) throw new Error(`There is no bench "${unknown}", only ${known.join(', ')}.`);
  if (wanted.includes(phoneBench) && !(await phoneStart(given))) process.exitCode = 1;
  if (wanted.every(name => name === phoneBench)) return;
  await buildWeb();
  const figures: Figure[] = [];
  for (const [name, bench] of Object.entries(benches)) {
    if (!wanted.includes(name)) continue;
    const measured = await measure(bench);
    for (const figure of measured) console.log(format(figure));
    figures.push(...measured);
  }
  if (figures.some(isTooHigh)) process.exitCode = 1;
}

run().catch(error => {
  console.error(error);
  process.exit(1);
});
