// Runs the steps of `npm test` as parallel processes, and counts each one's tests.
import { spawn, spawnSync } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { root } from './bundler/paths';

export interface Count {
  passed: number;
  failed: number;
}

export interface Step {
  name: string;
  run(): Promise<Count>;
  /** Steps that must be through before, whether they passed or not. */
  after?: string[];
  /** How many cores it keeps busy, 1 by default. A step that asks for its cores itself has 0. */
  cores?: number;
}

export interface Finished {
  code: number | null;
  output: string;
}

let freeCores = availableParallelism();
const waiting: { cores: number; start(): void }[] = [];

function startNext(): void {
  while (waiting[0] && waiting[0].cores <= freeCores) {
    const { cores, start } = waiting.shift()!;
    freeCores -= cores;
    start();
  }
}

/** Works as soon as so many cores are free, in the order of the calls: with more at once, waits would time out. */
export async function onCores<Result>(wanted: number, work: () => Promise<Result>): Promise<Result> {
  const cores = Math.min(wanted, availableParallelism());
  await new Promise<void>(start => {
    waiting.push({ cores, start });
    startNext();
  });
  try {
    return await work();
  } finally {
    freeCores += cores;
    startNext();
  }
}

/** The cores that this program may use, where the system has a command to keep another one on them: Linux. */
function listCores(): number[] {
  const { stdout } = spawnSync('taskset', ['--cpu-list', '--pid', String(process.pid)], { encoding: 'utf8' });
  // Such as "pid 12's current affinity list: 0-3,6".
  const ranges = /([\d,-]+)\s*$/.exec(stdout ?? '')?.[1]?.split(',') ?? [];
  return ranges.flatMap(range => {
    const [first = 0, last = first] = range.split('-').map(Number);
    return Array.from({ length: last - first + 1 }, (_, at) => first + at);
  });
}

/** One command for each core; none where programs can't be kept on one. */
const freePins = listCores().map(core => ['taskset', '--cpu-list', String(core)]);
/**
 * A browser's test waits now and then, so nine of them keep eight cores busy, the ninth on any. A program that isn't kept
 * on one core uses more.
 */
const coresForOne = freePins.length ? 0.88 : 1.5;

/**
 * Works with the command that keeps a program on a core of its own. A browser's processes and threads wake one another
 * all the time, which costs a quarter more between cores.
 */
export const onOneCore = <Result>(work: (pin: string[]) => Promise<Result>): Promise<Result> =>
  onCores(coresForOne, async () => {
    const pin = freePins.shift();
    try {
      return await work(pin ?? []);
    } finally {
      if (pin) freePins.push(pin);
    }
  });

/**
 * Runs a program of Node.js to its end. Others run beside it, so V8's threads that compile and collect garbage would
 * cost more than they save.
 */
export function program(
  args: string[],
  env: Record<string, string> = {},
  pin: string[] = [],
): Promise<Finished> {
  return new Promise((resolve, reject) => {
    const [command, ...rest] = [...pin, process.execPath, '--single-threaded', ...args];
    const running = spawn(command!, rest, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    for (const stream of [running.stdout, running.stderr]) {
      stream.on('data', text => {
        output += text;
      });
    }
    running.on('error', reject);
    running.on('exit', code => resolve({ code, output }));
  });
}

/** A check without tests of its own counts as one. */
export const check = (name: string, args: string[], env?: Record<string, string>): Step => ({
  name,
  async run() {
    const { code, output } = await program(args, env);
    if (code !== 0) throw new Error(output);
    return { passed: 1, failed: 0 };
  },
});

async function outcome({ name, run }: Step): Promise<Count> {
  const begun = performance.now();
  const say = (verdict: string) =>
    console.log(`${verdict}  ${name} (${Math.round((performance.now() - begun) / 1000)} s)`);
  try {
    const count = await run();
    if (count.passed + count.failed === 0) throw new Error('It tested nothing.');
    say(`${count.failed ? '✗' : '✓'} ${String(count.passed).padStart(4)} passed`);
    return count;
  } catch (error) {
    say('✗ failed');
    console.log(`\n${error instanceof Error ? error.message : error}\n`);
    return { passed: 0, failed: 1 };
  }
}

export const addUp = (counts: Count[]): Count => ({
  passed: counts.reduce((sum, count) => sum + count.passed, 0),
  failed: counts.reduce((sum, count) => sum + count.failed, 0),
});

/** Runs all steps, each as soon as it can, and adds up what they counted. A failure stops no other step. */
export async function runSteps(steps: Step[]): Promise<Count> {
  const running = new Map<string, Promise<Count>>();
  for (const step of steps) {
    const before = (step.after ?? []).map(name => running.get(name));
    running.set(
      step.name,
      Promise.all(before).then(() => onCores(step.cores ?? 1, () => outcome(step))),
    );
  }
  return addUp(await Promise.all(running.values()));
}
