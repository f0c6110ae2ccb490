// Makes large numbers of households by rule.
import { chance } from '@/server/chance';
import type { Household, PersonSource } from './source';

interface Options {
  /** The same seed gives the same people. */
  seed: string;
  /** How many people. */
  count: number;
  firstNames: readonly string[];
  lastNames: readonly string[];
  /** Those written by hand, whose names nobody else gets. */
  known: Household[];
  areaCode: string;
  place(random: ReturnType<typeof chance>): Pick<Household, 'campus' | 'address'>;
}

/** How many people live together, in turns. */
const sizes = [2, 1, 4, 2, 1, 3, 5, 2, 2, 4, 1, 4];

/** A prime, so that the leaps reach every name. */
const leap = 37;

export function makeHouseholds({ seed, count, firstNames, lastNames, known, areaCode, place }: Options) {
  const random = chance(seed);
  const whole = (from: number, to: number) => Math.floor(random(from, to + 1));
  const taken = new Set(known.flatMap(({ people }) => people.map(({ name }) => name)));
  /** Each family name goes through the first names in leaps, so that no name comes twice. */
  const namesLeft = lastNames.map(lastName => {
    const start = whole(0, firstNames.length);
    return firstNames
      .map((_, index) => `${firstNames[(start + index * leap) % firstNames.length]} ${lastName}`)
      .filter(name => !taken.has(name));
  });

  const households: Household[] = [];
  let left = count;
  for (let index = 0; left > 0; index++) {
    const size = Math.min(left, sizes[index % sizes.length]!);
    const names = namesLeft[index % namesLeft.length]!.splice(0, size);
    if (names.length < size) throw new Error(`There are too few names for ${count} people`);
    const age = size > 2 ? whole(28, 48) : whole(22, 84);
    const people = names.map((name, position): PersonSource => {
      if (position >= 2) return { name, born: whole(0, 17) };
      return {
        name,
        born: Math.max(20, age + (position && whole(-4, 4))),
        mobile: `${areaCode}-555-01${whole(10, 99)}`,
      };
    });
    households.push({ ...place(random), people });
    left -= size;
  }
  return households;
}
