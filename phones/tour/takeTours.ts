// Takes phones on the same tour, beside each other, and compares what they show.
import { fork } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { checkBehaviours } from '@/phones/behaviours/checkBehaviours';
import type { Os } from '@/phones/types';
import { startServer } from '@/server/startServer';
import { compareScreens } from './compareScreens';
import { readOptions } from './options';
import { steps } from './steps';
import type { Report } from './types';

/** The file that Metro has made for each phone. */
export type Bundles = Partial<Record<Os, string>>;

export const say = (who: string, isGood: boolean, text: string, details: string[] = []) =>
  console.log([`${who.padEnd(7)} ${isGood ? '✓' : '✗'} ${text}`, ...details].join('\n'));

/** A step takes seconds. After so many milliseconds without a report, the phone hangs. */
const longestStep = 180_000;

/** In a process of its own. `receive` gets the reports of its steps, and the result is whether all have passed. */
async function takeTour(
  os: Os,
  bundle: string,
  options: string[],
  receive: (report: Report) => void,
): Promise<boolean> {
  // Each phone has its own members and messages, so that one can't change what the other sees.
  const server = await startServer({ port: 0 });
  const folder = mkdtempSync(join(tmpdir(), `phone-${os}-`));
  const { language } = readOptions(options).values;
  try {
    const tour = fork('phones/tour/takeTour.ts', [os, bundle, server.url, folder, ...options], {
      execArgv: ['--import', 'tsx'],
      // What the app formats without naming a locale.
      env: { ...process.env, ...(language && { LC_ALL: language }) },
    });
    let passed = 0;
    let hasFailed = false;
    const stopHanging = setTimeout(() => {
      hasFailed = true;
      say(os, false, `the phone hangs after ${passed} of ${steps.length} steps`);
      tour.kill('SIGKILL');
    }, longestStep);
    tour.on('message', (report: Report) => {
      stopHanging.refresh();
      const { step, seconds, faults, texts } = report;
      if (!texts.some(({ isOnScreen }) => isOnScreen)) faults.push('Nothing is on the screen');
      say(os, !faults.length, `${step} (${seconds.toFixed(1)} s)`, faults);
      if (faults.length) hasFailed = true;
      else {
        passed++;
        receive(report);
      }
    });
    const end = await new Promise(resolve => tour.on('close', (code, signal) => resolve(signal ?? code)));
    clearTimeout(stopHanging);
    // A phone that crashes reports nothing.
    if (!hasFailed && (end !== 0 || passed < steps.length)) {
      hasFailed = true;
      say(os, false, `the phone ended after ${passed} of ${steps.length} steps, with ${end}`);
    }
    const { wrongCalls, crashes } = server.world.recorder;
    const complaints = [...wrongCalls, ...crashes].map(it => JSON.stringify(it));
    if (complaints.length) say(os, false, 'what the server has received', complaints);
    return !hasFailed && !complaints.length;
  } finally {
    await server.stop();
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Resolves with whether all has passed. */
export async function takeTours(bundles: Bundles, options: string[] = []): Promise<boolean> {
  const waiting = new Map<string, Report>();
  let isSame = true;
  function compare(os: Os, report: Report): void {
    const other = waiting.get(report.step);
    waiting.set(report.step, report);
    if (!other) return;
    const found = os === 'ios' ? compareScreens(other, report) : compareScreens(report, other);
    if (found.length) say('both', false, `the screens differ after "${report.step}"`, found);
    isSame &&= !found.length;
  }
  const tours = Object.entries(bundles) as [Os, string][];
  const results = await Promise.all(
    tours.map(([os, bundle]) => takeTour(os, bundle, options, report => compare(os, report))),
  );
  const changes = checkBehaviours();
  if (changes.length) say('both', false, 'what is known of native code', changes);
  return isSame && !changes.length && results.every(Boolean);
}
