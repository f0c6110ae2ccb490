// Northgate's 200 messages, made by rule.
import { message, type Sent, type SourceMessage } from '@/server/mobile/source';
import { districts, firstNames, gatherings, lastNames, streets, teams } from './words';

/**
 * Computes every message from its index alone, so each start of the program gives the same 200.
 * Different steps through the word lists keep title, host and address from moving together.
 */
const times: Sent[] = ['Friday 17:00', 'Wednesday 12:30', 'Monday 9:00'];
const pictures = ['auditorium', 'city-morning', 'park-path', 'city-at-the-gate'];

const cycle = <T>(list: readonly T[], index: number) => list[index % list.length]!;

export const northgate: SourceMessage[] = Array.from({ length: 200 }, (_, index) => {
  // The lists have 40 and 50 entries, which gives 200 different titles.
  const title = `${cycle(gatherings, index)} in ${cycle(districts, index)}`;
  const host = `${cycle(firstNames, index * 7)} ${cycle(lastNames, index * 11)}`;
  // House numbers run from 2 to 91. Index 7 gives 91 % 90 + 2 = 3 and street 21, "3 Laurel
  // Street".
  const address = `${2 + ((index * 13) % 90)} ${cycle(streets, index * 3)}`;
  const text = `We meet at ${address}, and everybody is welcome. ${host} of the team "${cycle(teams, index)}" knows more.`;
  // A false condition spreads to nothing, so the key is absent. Index 0 gets both.
  return message(cycle(times, index), title, text, {
    ...(index % 3 === 0 && { under: `With ${host}` }),
    ...(index % 5 === 0 && { picture: cycle(pictures, index) }),
  });
});
