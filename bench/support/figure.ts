// What a measurement gives: a figure beside another one from the same run, so that it means the same on any machine.
export interface Figure {
  name: string;
  unit: 'ms' | 'KB' | 'elements';
  measured: number;
  against: number;
  /** How many times the other figure it may be at most. */
  bound: number;
}

export const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** Measures two things in turn, so that a busy moment of the machine strikes both. */
export async function inTurn(
  rounds: number,
  one: () => Promise<number>,
  other: () => Promise<number>,
): Promise<{ measured: number; against: number }> {
  const measured: number[] = [];
  const against: number[] = [];
  for (let round = 0; round < rounds; round++) {
    measured.push(await one());
    against.push(await other());
  }
  return { measured: median(measured), against: median(against) };
}
