// Seeded random numbers, so that a regenerated picture is identical.

export type Chance = (from?: number, to?: number) => number;

/**
 * Equal seeds give equal sequences. The returned function keeps its own state and moves it on with
 * each call, so an added or reordered call shifts what the later ones get.
 */
export function chance(seed: string): Chance {
  let state = 2166136261;
  for (const letter of seed) state = Math.imul(state ^ letter.charCodeAt(0), 16777619);
  return (from = 0, to = 1) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // The >>> 0 makes the 32 bits unsigned, so the quotient runs from 0 to just below 1. Between
    // -1 and 1, a quotient of 0.25 gives -0.5.
    return from + (((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296) * (to - from);
  };
}

/** A smooth line of hills between -1 and 1: large waves with smaller ones on their backs. */
export function waves(seed: string, length: number, octaves = 5, roughness = 0.5): (x: number) => number {
  const heights = new Map<string, number>();
  const heightAt = (octave: number, step: number) => {
    // Each octave and step seeds a generator of its own, so a height doesn't depend on the order
    // in which x values are asked for.
    const key = `${seed}/${octave}/${step}`;
    let height = heights.get(key);
    if (height === undefined) {
      height = chance(key)(-1, 1);
      heights.set(key, height);
    }
    return height;
  };
  return x => {
    let sum = 0;
    let total = 0;
    for (let octave = 0; octave < octaves; octave++) {
      const strength = roughness ** octave;
      const position = (x / length) * 2 ** octave;
      const step = Math.floor(position);
      // floor also rounds down below zero, so share stays within 0 and 1: position -0.25 gives
      // step -1 and share 0.75.
      const share = position - step;
      // The curve is flat at both ends, so neighbouring stretches join without a kink.
      const smooth = share * share * (3 - 2 * share);
      sum += strength * (heightAt(octave, step) * (1 - smooth) + heightAt(octave, step + 1) * smooth);
      total += strength;
    }
    // Dividing by the summed strengths (1.9375 with the defaults) keeps the result between -1 and
    // 1.
    return sum / total;
  };
}

/**
 * Takes colours as # and six hex digits; share 0 gives from, 1 gives to. Half of #000000 and
 * #ffffff is 127.5 per channel, rounded to 128: #808080.
 */
export function mix(from: string, to: string, share: number): string {
  const channel = (colour: string, index: number) =>
    Number.parseInt(colour.slice(1 + index * 2, 3 + index * 2), 16);
  const mixed = [0, 1, 2].map(index => {
    const value = channel(from, index) * (1 - share) + channel(to, index) * share;
    return Math.round(value).toString(16).padStart(2, '0');
  });
  return `#${mixed.join('')}`;
}
