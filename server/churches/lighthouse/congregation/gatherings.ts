// What people can check in to at every even hour.
import type { GatheringSource } from '@/server/hmt/checkin/source';

/**
 * Spread first in the three rooms that share it, so a field written after it would win.
 */
const inDory: Pick<GatheringSource, 'campus' | 'ages'> = { campus: 'Harbour', ages: [3, 11] };

/**
 * 'Open Church' stands here twice, so a name identifies a gathering only together with its campus.
 * Behind the glass has one adult, four children and a ratio of 4, so it is at its limit. The two
 * named under Greeter are also on the roster of the Welcome team, which that entry refers to.
 */
export const gatherings: GatheringSource[] = [
  {
    ...inDory,
    name: 'Stories in the Dory',
    places: 12,
    inside: { adults: 2, children: 5 },
    announcement: {
      title: 'A word from Abby Zwicker',
      text: [
        'We paint today, and the blue doesn’t come out. Old sleeves are best.',
        'Please fetch your children at the table with the yellow cloth. Bring the label.',
      ],
    },
    canFill: true,
  },
  { ...inDory, name: 'Paper boats', places: 9, inside: { adults: 2, children: 7 } },
  { ...inDory, name: 'Behind the glass', ratio: 4, inside: { adults: 1, children: 4 } },
  { campus: 'Harbour', name: 'Open Church', isInstant: true, except: ['Ruth Oickle'] },
  { campus: 'Harbour', name: 'Greeter', team: 'Welcome', only: ['Hannah Marsh', 'Miriam Corkum'] },
  { campus: 'Hillside', name: 'Open Church', isInstant: true, except: ['Ruth Oickle'] },
  { campus: 'Hillside', name: 'Room 4', ages: [0, 3], places: 10, inside: { adults: 2, children: 3 } },
  { campus: 'Hillside', name: 'Room 7', ages: [4, 11], places: 20, inside: { adults: 2, children: 8 } },
];
