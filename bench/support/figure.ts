// Benchmark results. A time is bounded relative to a baseline from the same run, so that it is comparable across
// machines.
export interface Pair {
  measured: number;
  against: number;
}

interface Measurement {
  name: string;
  unit: 'ms' | 'KB' | 'elements' | 'nodes' | 'listeners' | 'timers';
  measured: number;
}

interface Ratio extends Measurement, Pair {
  /** How many times the baseline it may be at most. */
  bound: number;
}

interface Amount extends Measurement {
  /** The most it may be, in its unit. Without one, it is only reported. */
  budget?: number;
}

export type Figure = Ratio | Amount;

export const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** Measures two things in turn, so that a busy moment of the machine strikes both. */
export async function inTurn(
  rounds: number,
  one: () => Promise<number>,
  other: () => Promise<number>,
): Promise<Pair> {
  const measured: number[] = [];
  const against: number[] = [];
  for (let round = 0; round < rounds; round++) {
    measured.push(await one());
    against.push(await other());
  }
  return { measured: median(measured), against: median(against) };
}
