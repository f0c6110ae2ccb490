// Northgate's rotas, made by rule: thirty teams on Sundays, and the doors on every day.
import type { CategorySource, ServingSource, TurnSource } from '@/server/hmt/serving/source';
import { teams } from './words';

/**
 * Builds three categories of events and teams, then the turns of two people in them. A turn names
 * its position as text and its event by index, so both must match what the categories contain;
 * renaming a floor or reordering events changes what the turns point to.
 */
const campus = 'Northgate';

/**
 * Makes names such as "Door, first floor", the form that the turns below repeat by hand.
 */
const positions = (team: string, where: string[], places: { places: number; free?: number }) =>
  where.map(place => ({ name: `${team}, ${place}`, ...places }));

/**
 * Thirty teams in five places make 150 positions.
 */
const sunday: CategorySource = {
  campus,
  name: 'Sunday at Northgate',
  events: [
    { name: 'Early service', at: 'Sunday 8:00 to 9:10' },
    { name: 'Family service', at: 'Sunday 9:45 to 10:55' },
    { name: 'Late service', at: 'Sunday 11:30 to 12:40' },
    { name: 'Evening service', at: 'Sunday 18:00 to 19:10' },
  ],
  teams: teams.map(name => ({
    name,
    positions: positions(name, ['ground floor', 'first floor', 'second floor', 'balcony', 'annexe'], {
      places: 2,
    }),
  })),
};

/**
 * The hours are two apart, so each shift ends when the next begins. `as const` keeps the literal
 * text type instead of a plain string.
 */
const market: CategorySource = {
  campus,
  name: 'Saturday market',
  events: [8, 10, 12, 14, 16].map(hour => ({ at: `Saturday ${hour}:00 to ${hour + 2}:00` as const })),
  teams: ['Door', 'Car park', 'Information desk'].map(name => ({
    name,
    positions: positions(name, ['north side', 'south side', 'stalls', 'stage', 'ramp'], { places: 1 }),
  })),
};

const weekdays: CategorySource = {
  campus,
  name: 'Open on weekdays',
  events: (['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'] as const).flatMap(day => [
    { name: 'Morning', at: `${day} 9:00 to 12:00` as const },
    { name: 'Afternoon', at: `${day} 14:00 to 17:00` as const },
  ]),
  teams: [
    {
      name: 'Door',
      positions: positions('Door', ['lobby', 'lifts', 'chapel', 'café', 'courtyard'], { places: 2, free: 1 }),
    },
  ],
};

const weeks = Array.from({ length: 12 }, (_, index) => index + 1);
/**
 * Nine events a week for twelve weeks would make 108 turns. The cut leaves 99 from eleven weeks
 * and the first Sunday service of week 12.
 */
const turnsOfHannah = 100;

/** She serves at every event of every weekend until she has them all. */
const hannah = weeks
  .flatMap(week => [
    ...sunday.events.map((_, event) => ({ position: 'Door, first floor', week, event })),
    ...market.events.map((_, event) => ({ position: 'Door, south side', week, event })),
  ])
  .slice(0, turnsOfHannah)
  .map(({ position, week, event }, index): TurnSource => {
    // Every fourth turn is still open, 25 of the 100.
    const status = index % 4 === 0 ? 'PENDING' : 'ACCEPTED';
    return ['Hannah Marsh', position, week, status, event];
  });

export const serving = (): ServingSource => ({
  categories: [sunday, market, weekdays],
  turns: [
    ...hannah,
    ...weeks.map((week): TurnSource => ['Miriam Corkum', 'Door, ground floor', week, 'ACCEPTED', 0]),
  ],
});
