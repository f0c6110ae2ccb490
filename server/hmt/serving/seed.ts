// Creates the rotas of the demo churches: some turns are written by hand, the others are filled from the rosters.
import { DateTime } from 'luxon';
import { serving as lighthouse } from '@/server/churches/lighthouse/congregation/serving';
import { serving as northgate } from '@/server/churches/northgate/serving';
import type { Church } from '@/server/hmt/church';
import { addDays, occurrenceOn } from '@/server/hmt/events/series';
import { createPeopleIndex } from '@/server/hmt/groups/seed';
import { named } from '@/server/hmt/people/state';
import { Table } from '@/server/hmt/table';
import { addPlan } from './plans';
import { type CategorySource, readTime, type ServingSource, type TimeSource } from './source';
import type { Assignment, Category, EventPosition, Position, Schedule, Serving, Time } from './state';

const sources: Record<string, () => ServingSource> = { lighthouse, northgate };

/** Week 1 begins tomorrow. */
const firstWeek = -3;
const lastWeek = 12;

/** A turn that is written by hand. */
interface Turn extends Pick<Assignment, 'personId' | 'status'> {
  position: string;
  week: number;
  event: number;
  /** Set once it is on the rota. */
  assignmentId: number;
}

interface Setting {
  church: Church;
  state: Serving;
  turns: Turn[];
  /** The ids of the people whose turns are written by hand. */
  known: Set<number>;
  /** The date of a weekday in a week; Monday is 1. */
  dayIn(week: number, weekday: number): string;
  nextTimeId(): number;
}

export function seedServing(church: Church): Serving {
  const source = sources[church.keyword]!();
  const state: Serving = {
    categories: new Table(),
    positions: new Table(),
    roster: new Table(),
    schedules: new Table(),
    eventPositions: new Table(),
    assignments: new Table(),
    requests: new Table(),
    blockoutDates: new Table(),
    preferredTimes: new Table(),
    preferences: new Map(),
    plans: new Table(),
    sheets: new Map(),
    messages: [],
  };
  const idOf = createPeopleIndex(church);
  const turns = source.turns.map(([who, position, week, status, event = 0]): Turn => {
    return { personId: idOf(who), position, week, status, event, assignmentId: 0 };
  });
  const [campus] = church.campuses;
  const tomorrow = DateTime.fromJSDate(church.begunAt, { zone: campus!.timezone }).plus({ days: 1 });
  let lastTimeId = 0;
  const setting: Setting = {
    church,
    state,
    turns,
    known: new Set(turns.map(({ personId }) => personId)),
    dayIn: (week, weekday) =>
      addDays(tomorrow.toISODate()!, ((weekday - tomorrow.weekday + 7) % 7) + (week - 1) * 7),
    nextTimeId: () => ++lastTimeId,
  };
  for (const category of source.categories) addCategory(setting, category);
  addRequests(setting, source, idOf);
  addWishes(setting, source, idOf);
  return state;
}

function addCategory(setting: Setting, source: CategorySource): void {
  const { church, state } = setting;
  const category = state.categories.add({
    name: source.name,
    campusId: named(church.campuses, source.campus).id,
    samePeopleServeAllTimes: source.samePeopleServeAllTimes ?? false,
    withoutRequests: new Set(
      source.teams.flatMap(({ name, forbidsRequests }) =>
        forbidsRequests ? named(church.teams, name).id : [],
      ),
    ),
  });
  const positions = source.teams.flatMap(team => addPositions(setting, category, team));
  for (let week = firstWeek; week <= lastWeek; week++) {
    fillSchedule(setting, addSchedule(setting, category, source, week), positions, week);
  }
}

interface Rostered {
  position: Position;
  places: number;
  free: number;
  /** The ids of who holds it, and of who also holds it beside the one before. */
  people: [number[], number[]];
  byHand: Turn[];
}

/** Everybody on the team holds one position, and every other one of them the next one too. */
function addPositions(
  { church, state, turns, known }: Setting,
  category: Category,
  team: CategorySource['teams'][number],
): Rostered[] {
  const { id: teamId, members } = named(church.teams, team.name);
  const others = [...members].filter(id => !known.has(id));
  const staffed = team.positions.filter(({ places, free = 0 }) => free < places);
  return team.positions.map(source => {
    const { name, places, free = 0, files = [] } = source;
    const position = state.positions.add({
      name,
      categoryId: category.id,
      teamId,
      files: files.map((file, index) => ({ ...file, id: index + 1 })),
    });
    const index = staffed.indexOf(source);
    const before = (index + staffed.length - 1) % staffed.length;
    const people: Rostered['people'] =
      index < 0
        ? [[], []]
        : [
            others.filter((_, place) => place % staffed.length === index),
            others.filter(
              (_, place) => place % staffed.length === before && place % 2 > 0 && before !== index,
            ),
          ];
    const byHand = turns.filter(turn => turn.position === name);
    for (const personId of new Set([...byHand.map(turn => turn.personId), ...people.flat()])) {
      state.roster.add({ positionId: position.id, personId });
    }
    return { position, places, free, people, byHand };
  });
}

function addSchedule(setting: Setting, category: Category, source: CategorySource, week: number): Schedule {
  const { church, state, dayIn, nextTimeId } = setting;
  const { timezone } = church.campuses.find(category.campusId);
  const plan = source.plan && addPlan(state, church.keyword, category, source.plan);
  const readTimes = (times: TimeSource[], ofPlan = {}): Time[] =>
    times
      .map(({ name = '', at }) => {
        const { weekday, start, end } = readTime(at);
        const day = dayIn(week, weekday);
        const clock = { start: `${day}T${start}:00`, end: `${day}T${end}:00` };
        const time = occurrenceOn({ ...clock, timezone, rule: null, excluded: [] }, day)!;
        return { id: nextTimeId(), name, ...time, ...ofPlan };
      })
      .sort((a, b) => Date.parse(a.start) - Date.parse(b.start));
  return state.schedules.add({
    name: category.name,
    categoryId: category.id,
    events: readTimes(source.events, plan && { servicePlanId: plan.id }),
    associatedTimes: readTimes(source.associatedTimes ?? []),
  });
}

function fillSchedule(setting: Setting, schedule: Schedule, positions: Rostered[], week: number): void {
  const { church, state } = setting;
  const { samePeopleServeAllTimes } = state.categories.find(schedule.categoryId);
  const blocks = (
    samePeopleServeAllTimes ? [schedule.events] : schedule.events.map(event => [event])
  ) as EventPosition['events'][];

  blocks.forEach((events, index) => {
    const isOver = Date.parse(events.at(-1)!.end) <= church.begunAt.getTime();
    // Some are on several teams.
    const serving = new Set<number>();
    /** So that others come each time. */
    const turn = (week - firstWeek) * blocks.length + index;
    for (const { position, places, free, people, byHand } of positions) {
      const { id: eventPositionId } = state.eventPositions.add({
        scheduleId: schedule.id,
        positionId: position.id,
        events,
        places,
      });
      const add = (personId: number, status: Assignment['status']) =>
        state.assignments.add({
          eventPositionId,
          personId,
          status: isOver ? 'CHECKED_IN' : status,
          reason: '',
        });
      const known = byHand.filter(it => it.week === week && it.event === index);
      for (const it of known) it.assignmentId = add(it.personId, it.status).id;
      let left = places - known.length - (week > 0 ? free : 0);
      for (const ids of people) {
        for (let step = 0; step < ids.length && left > 0; step++) {
          const personId = ids[(turn * places + step) % ids.length]!;
          if (serving.has(personId)) continue;
          serving.add(personId);
          add(personId, personId % 6 === 0 ? 'PENDING' : 'ACCEPTED');
          left -= 1;
        }
      }
    }
  });
}

type IdOf = (name: string) => number;

function addRequests({ state, turns }: Setting, { requests = [] }: ServingSource, idOf: IdOf): void {
  const findTurn = ([position, week]: [string, number]) =>
    turns.find(turn => turn.position === position && turn.week === week)!;
  for (const { turn, to, inExchangeFor, message } of requests) {
    const { assignmentId, personId: senderId } = findTurn(turn);
    const inExchangeId = inExchangeFor ? findTurn(inExchangeFor).assignmentId : null;
    const recipientId = idOf(to);
    state.requests.add({ assignmentId, senderId, recipientId, inExchangeId, status: 'PENDING', message });
  }
}

function addWishes(setting: Setting, source: ServingSource, idOf: IdOf): void {
  const { church, state, dayIn } = setting;
  const [campus] = church.campuses;
  const sunday = 7;
  for (const { who, week, days, reason } of source.blockoutDates ?? []) {
    const lastDay = DateTime.fromISO(dayIn(week, sunday), { zone: campus!.timezone });
    state.blockoutDates.add({
      individualId: idOf(who),
      start: lastDay.minus({ days: days - 1 }).toISO()!,
      end: lastDay.endOf('day').toISO()!,
      reason,
    });
  }
  for (const [who, position, at] of source.preferredTimes ?? []) {
    const personId = idOf(who);
    const { id: positionId } = named(state.positions, position);
    const [place] = state.roster.filter(it => it.positionId === positionId && it.personId === personId);
    const { weekday, start, end } = readTime(at);
    const day = dayIn(1, weekday);
    state.preferredTimes.add({
      positionId: place!.id,
      start: `${day} ${start}:00`,
      end: `${day} ${end}:00`,
    });
  }
}
