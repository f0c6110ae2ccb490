// What the largest of Northgate's groups does beside its weekly meeting, made by rule.
import type { Calendar } from '@/server/hmt/events/source';
import type { GroupPeople } from '@/server/hmt/groups/source';

/** The names of the daily events with their hours. */
const daily = {
  'Morning coffee': '8:00 to 8:45',
  'Campus tour': '11:00 to 11:30',
  'Question desk': '13:00 to 15:00',
  'Open house': '17:00 to 19:00',
  'Evening prayer': '21:00 to 21:20',
};

const guestCount = 900;

export function calendar(groups: GroupPeople[]): Calendar {
  const { name: group, people } = groups.find(({ name }) => name === 'Northgate Newcomers')!;
  const guests = people.slice(0, guestCount);
  const every = (remainder: number) => guests.filter((_, index) => index % 4 === remainder);
  return {
    meetings: {},
    events: Object.entries(daily).map(([name, when]) => ({
      group,
      name,
      when,
      repeats: ['D'],
      ...(name === 'Open house' && {
        picture: 'auditorium',
        going: [...every(0), ...every(1)],
        maybe: every(2),
        invited: every(3),
      }),
    })),
  };
}
