// A benchmark result: a figure relative to a baseline from the same run, so that it is comparable across
// machines.
export interface Pair {
  measured: number;
  against: number;
}

export interface Figure extends Pair {
  name: string;
  unit: 'ms' | 'KB' | 'elements';
  /** How many times the other figure it may be at most. */
  bound: number;
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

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
