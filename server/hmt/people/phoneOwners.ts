// The people who can sign in with the demo's known numbers. They belong to every church that has groups.
import type { Household } from './source';

type Place = Pick<Household, 'campus' | 'address'>;

/** `fetches` names further people whom Hannah may check in. */
export const phoneOwners = (place: Place, fetches: string[] = []): Household[] => [
  {
    ...place,
    people: [
      { name: 'Hannah Marsh', born: '1988-05-12', mobile: '202-555-0101' },
      { name: 'Daniel Marsh', born: 39, mobile: '902-555-0170', hasCarrier: false },
      { name: 'Ivy Marsh', born: 8 },
      { name: 'Jonah Marsh', born: 3 },
    ],
    authorized: ['Ruth Oickle', ...fetches],
  },
  { ...place, people: [{ name: 'Ruth Oickle', born: 66, mobile: '902-555-0171' }] },
  { ...place, people: [{ name: 'Tobias Lund', born: 34, mobile: '202-555-0102', email: null }] },
  { ...place, people: [{ name: 'Miriam Corkum', born: 52, mobile: '202-555-0111' }] },
];
