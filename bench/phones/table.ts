// Prints what phones have been measured to do, with the bounds.
import type { Measured, Task } from './createMeter';
import type { Renders } from './followRenders';

/** Timers below it only wait for the next frame. */
const frame = 17;

const waitOf = ({ milliseconds }: Task) => (milliseconds > frame ? milliseconds : 0);

const columns = {
  Calls: ({ calls }: Measured) => calls,
  Modules: ({ modules }: Measured) => modules,
  'Tasks in a row': ({ chain }: Measured) => chain.length,
  'Timers among them, ms': ({ chain }: Measured) => chain.reduce((sum, task) => sum + waitOf(task), 0),
  'Calls until idle': ({ callsUntilIdle }: Measured) => callsUntilIdle,
};

type Column = keyof typeof columns;

export interface Row {
  name: string;
  measured: Measured;
  /** The most that each may be. The others are only reported. */
  bounds: Partial<Record<Column, number>>;
}

const entries = Object.entries(columns) as [Column, (measured: Measured) => number][];

export const isWithinBounds = ({ measured, bounds }: Row) =>
  entries.every(([column, read]) => read(measured) <= (bounds[column] ?? Number.POSITIVE_INFINITY));

const write = (count: number) => count.toLocaleString('en-US');

function formatCell(count: number, bound: number | undefined): string {
  if (bound === undefined) return write(count);
  return `${count <= bound ? '✓' : '✗'} ${write(count)} (at most ${write(bound)})`;
}

export function formatTable(rows: Row[]): string {
  const lines = [
    ['Until the text is on the screen', ...Object.keys(columns)],
    ...rows.map(({ name, measured, bounds }) => [
      name,
      ...entries.map(([column, read]) => formatCell(read(measured), bounds[column])),
    ]),
  ];
  const widths = lines[0]!.map((_, column) => Math.max(...lines.map(line => line[column]!.length)));
  return lines.map(line => line.map((cell, column) => cell.padEnd(widths[column]!)).join('  ')).join('\n');
}

export const formatTasks = ({ name, measured: { chain } }: Row) =>
  [
    `\n${name}: tasks in a row`,
    ...chain.map(task => {
      const wait = waitOf(task) ? `, ${waitOf(task)} ms` : '';
      const callers = task.callers.length ? `: ${task.callers.join(' < ')}` : '';
      return `  ${task.name}${wait}${callers}`;
    }),
  ].join('\n');

/** How many components are listed for each commit: those that have rendered most often. */
const mostFrequent = 12;

function formatRenders(renders: Renders): string {
  const total = renders.reduce((sum, [, count]) => sum + count, 0);
  const list = renders.slice(0, mostFrequent).map(([component, count]) => `${component} ${count}`);
  return `${total}: ${list.join(', ')}`;
}

export const formatCommits = ({ name, measured: { commits, textCommit } }: Row) =>
  [
    `\n${name}: renders of each commit; → shows the text`,
    ...commits.map((renders, index) => `${index === textCommit ? '→' : ' '} ${formatRenders(renders)}`),
  ].join('\n');
