// Every talk that can still be heard: a poster for each series, the latest series first.
import { list } from '../../content/source';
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

export const talksTab = list('Talks', { icon: 'headphone', rows: 'photos', corner: 'search' }, [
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
]);
