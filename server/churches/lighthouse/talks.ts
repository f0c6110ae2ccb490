// Every talk that can still be heard: series by series, the latest first, and all of them in one list.
import { type Item, list } from '@/server/content/source';
import { againstTheWind, lettersFromACell, plainSpeech } from './series/churchOfTheBeginning';
import { teachUsToPray, whatWeSayOnSundays, workRestTide } from './series/faithAndDailyLife';
import { belowTheWaterline, comeAndSee, smallSeeds, straightway } from './series/gospels';
import { kitchenQuestions } from './series/kitchenQuestions';
import {
  outOfEgypt,
  tentsAndStars,
  theCoatAndTheWell,
  theWrongBoat,
  wisdomAtTheFishMarket,
} from './series/oldTestament';
import { peopleInTheMargins } from './series/peopleInTheMargins';
import { roomAtTheTable } from './series/roomAtTheTable';
import { songsForTheNightWatch } from './series/songsForTheNightWatch';
import { theLongWayHome } from './series/theLongWayHome';

/**
 * The one place to enter a series: it then stands in the tab in this order, and its talks go into
 * the full list too. A series that is only imported appears in neither.
 */
const series = [
  roomAtTheTable,
  kitchenQuestions,
  songsForTheNightWatch,
  theLongWayHome,
  belowTheWaterline,
  lettersFromACell,
  comeAndSee,
  theCoatAndTheWell,
  peopleInTheMargins,
  plainSpeech,
  outOfEgypt,
  whatWeSayOnSundays,
  againstTheWind,
  theWrongBoat,
  smallSeeds,
  straightway,
  tentsAndStars,
  workRestTide,
  teachUsToPray,
  wisdomAtTheFishMarket,
];

/**
 * The smaller number comes first, so date has to count back from now: 2 goes before 5. Talks with
 * equal dates keep the order of their series, because sorting is stable.
 */
const newestFirst = (one: Item, other: Item) => Number(one.date) - Number(other.date);

/** For those who remember a talk, but not where it belonged. */
const allTalks = list(
  'All talks',
  { icon: 'headphone', rows: 'words', corner: 'search', picture: 'church-inside' },
  series.flatMap(({ has }) => has.filter(it => 'kind' in it)).sort(newestFirst),
);

/**
 * The full list comes last, after the series. It holds the same entries as they do, not copies.
 */
export const talksTab = list('Talks', { icon: 'headphone', rows: 'wide pictures', corner: 'search' }, [
  ...series,
  allTalks,
]);
