// What people can check in to in Northgate at every even hour.
import type { GatheringSource } from '@/server/hmt/checkin/source';

/**
 * Plain data: the children's entries share one campus and age range, while the last two name the
 * campus themselves and use `except`, `team` or `only` in place of ages.
 */
const campus = 'Northgate';
/**
 * Spread first in an entry, so a field that the entry sets itself would win.
 */
const forChildren: Pick<GatheringSource, 'campus' | 'ages'> = { campus, ages: [3, 11] };

export const gatherings: GatheringSource[] = [
  {
    ...forChildren,
    name: 'Stories on the second floor',
    places: 60,
    inside: { adults: 8, children: 31 },
    announcement: { title: 'The lift is slow', text: ['Please take the stairs, and keep the label.'] },
    canFill: true,
  },
  { ...forChildren, name: 'Cardboard city', places: 40, inside: { adults: 5, children: 35 } },
  { ...forChildren, name: 'The quiet room', ratio: 5, inside: { adults: 2, children: 10 } },
  { campus, name: 'Open Church', isInstant: true, except: ['Ruth Oickle'] },
  { campus, name: 'Greeter', team: 'Door', only: ['Hannah Marsh', 'Miriam Corkum'] },
];
