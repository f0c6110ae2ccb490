// Creates a church's congregation from its source.
import { DateTime } from 'luxon';
import type { AddressRecord } from '@/hmt/core/apiTypes/records';
import { type Chance, chance } from '@/server/chance';
import { lighthouse } from '@/server/churches/lighthouse/congregation/congregation';
import { northgate } from '@/server/churches/northgate/congregation';
import { slug } from '@/server/content/addresses';
import { escapeHtml } from '@/server/content/article';
import { Table } from '@/server/hmt/table';
import { mobileCarriers } from './lists';
import {
  type Address,
  type CongregationSource,
  type GroupSource,
  type Household,
  type PersonSource,
  readMeets,
} from './source';
import { addPerson, type Congregation, type Group, named, nameOf, type Person } from './state';

/**
 * Functions rather than finished sources, so a congregation is only built when its church is asked
 * for.
 */
const sources: Record<string, () => CongregationSource> = { lighthouse, northgate };

/**
 * An own property is required, so an inherited name such as "toString" does not count.
 * createCongregation takes the keyword's presence for granted.
 */
export const hasCongregation = (keyword: string) => Object.hasOwn(sources, keyword);

export function createCongregation(keyword: string, now: Date): Congregation {
  const source = sources[keyword]!();
  const congregation: Congregation = {
    campuses: new Table(),
    people: new Table(),
    families: new Table(),
    groups: new Table(),
    teams: new Table(),
    groupTypes: numbered(source.groupTypes),
    groupAreas: numbered(source.groupAreas),
    customFields: Object.entries(source.groupFields).map(([label, choices], index) => ({
      id: `custom_${index + 1}`,
      label,
      choices: numbered(choices),
    })),
  };
  // Campuses come first because households and groups look theirs up by name, and addPerson falls
  // back on the first.
  for (const { name, address, timezone, country } of source.campuses) {
    congregation.campuses.add({
      name,
      address: address ? readAddress(address, country) : null,
      country,
      timezone,
      hasCheckin: address !== undefined,
    });
  }

  const random = chance(`${keyword}/congregation`);
  // The day is taken in the first campus's time zone: at 02:00 UTC it is still the day before in a
  // zone four hours behind.
  const { year, month, day } = DateTime.fromJSDate(now, { zone: source.campuses[0]!.timezone });
  const today = { year, month, day };
  const setting: Setting = {
    congregation,
    random,
    today,
    adulthood: isoDay(today, -18),
    pictures: `/pictures/${keyword}`,
  };
  for (const household of source.households) addHousehold(setting, household);
  // Only adults of the further households fill up groups and teams; children and the households
  // written out by hand are left out.
  const others = source.furtherHouseholds
    .flatMap(household => addHousehold(setting, household))
    .filter(({ familyPosition }) => familyPosition !== 'CHILD');

  // Built once everybody has been added. When two people share a name the later one takes the
  // entry, so a name that the source refers to should be unique.
  const ids = new Map([...congregation.people].map(person => [nameOf(person), person.id]));
  const idsOf = (names: string[] = []) =>
    names.map(name => {
      const id = ids.get(name);
      if (!id) throw new Error(`The demo's congregation has no "${name}"`);
      return id;
    });

  // A second pass, since a household may authorize people from one further down the list, who had
  // no id while the first was being added. The family is found through its first person.
  for (const { people, authorized } of source.households) {
    const { familyId } = congregation.people.find(idsOf([people[0]!.name])[0]!);
    congregation.families.find(familyId).authorized = idsOf(authorized);
  }
  for (const group of source.groups) addGroup(setting, group, idsOf, others);
  for (const { name, members, size } of source.teams) {
    const team = new Set(idsOf(members));
    // Named members stay even if they outnumber `size`. The set ignores somebody already in it, so
    // the loop goes on until the size is reached or the neighbours run out.
    for (const { id } of neighbours(others, random)) {
      if (team.size >= size) break;
      team.add(id);
    }
    congregation.teams.add({ name, members: team });
  }
  return congregation;
}

interface Setting {
  congregation: Congregation;
  random: Chance;
  today: { year: number; month: number; day: number };
  /** Who was born by this day is an adult. */
  adulthood: string;
  /** The path of the church's pictures. */
  pictures: string;
}

/**
 * Ids follow the position, starting at 1, so reordering a source's list renumbers its entries.
 */
const numbered = (names: string[]) => names.map((name, index) => ({ id: index + 1, name }));

function readAddress(address: Address, countryIso: string): AddressRecord {
  // Relies on exactly four parts: '14 Wharf Street, Port Merrin, NS, B0U 1L0' gives the zip 'B0U
  // 1L0'. A further comma and space inside a part would shift all that follow.
  const [street, city, state, zip] = address.split(', ');
  return { street, city, state, zip, countryIso };
}

const picturesAt = (folder: string, name: string) => ({
  thumbnail: `${folder}/${name}/sqr.jpg`,
  medium: `${folder}/${name}/lmw.jpg`,
});

/** Luxon's own sums would take a second for 9,000 people. */
const isoDay = ({ year, month, day }: Setting['today'], years = 0, days = 0) =>
  new Date(Date.UTC(year + years, month - 1, day + days)).toISOString().slice(0, 10);

function addHousehold(setting: Setting, { campus, address, people, anniversaryIn }: Household): Person[] {
  const { congregation, random, today, adulthood, pictures } = setting;
  const { id: campusId, country } = named(congregation.campuses, campus);
  const home = readAddress(address, country);
  /** A day that is so many full years ago, and comes round again in that many days. */
  const dayOf = (years: number, inDays = 1 + Math.floor(random(0, 363))) =>
    isoDay(today, inDays > 0 ? -years - 1 : -years, inDays);

  // With today 2024-06-10, an age of 30 and a birthday in 5 days give 1993-06-15, so the person
  // turns 31 then; in 0 days gives 1994-06-10, turning 30 today. A birthday written as a day is
  // used unchanged.
  const birthdays = people.map(({ born, birthdayIn }) =>
    typeof born === 'number' ? dayOf(born, birthdayIn) : born,
  );
  // ISO days sort as text in the order of time, so comparing strings is enough. Whoever turns 18
  // today is already an adult.
  const isAdult = birthdays.map(birthday => birthday <= adulthood);
  // An adult in second place makes a couple with the first person. The fallback covers a household
  // of one.
  const hasCouple = isAdult[1] ?? false;
  // Drawn once for the household, so that both spouses get the same day.
  const anniversary = hasCouple ? dayOf(Math.floor(random(1, 20)), anniversaryIn) : null;
  const positionOf = (index: number) => {
    // Age goes before place: a minor listed second is a CHILD, not a SPOUSE. Adults from the third
    // on are OTHER.
    if (!isAdult[index]) return 'CHILD';
    return (['PRIMARY_CONTACT', 'SPOUSE'] as const)[index] ?? 'OTHER';
  };

  // Undefined for the first person, for whom addPerson therefore founds a family; the others join
  // it by the id kept below. This needs people to be added in order.
  let familyId: number | undefined;
  return people.map((source, index) => {
    // The first word is the first name and all the rest the last name. nameOf joins them to the
    // same text again, which lets idsOf find people by the source's spelling.
    const [firstName, ...lastName] = source.name.split(' ') as [string, ...string[]];
    const isMarried = hasCouple && index < 2;
    const person = addPerson(congregation, {
      firstName,
      lastName: lastName.join(' '),
      campusId,
      familyId,
      familyPosition: positionOf(index),
      maritalStatus: isMarried ? 'MARRIED' : 'SINGLE',
      birthday: birthdays[index],
      anniversary: isMarried ? anniversary : null,
      email: isAdult[index] ? emailOf(source) : null,
      phone: {
        mobile: source.mobile ?? null,
        home: null,
        work: null,
        mobileCarrierId:
          source.mobile && source.hasCarrier !== false
            ? mobileCarriers[Math.floor(random(0, mobileCarriers.length))]!.id
            : null,
      },
      addresses: { home, mailing: null },
      pictures: source.picture ? picturesAt(pictures, source.picture) : null,
    });
    familyId = person.familyId;
    return person;
  });
}

/**
 * The default applies only where the address is missing; an explicit null stays null.
 */
const emailOf = ({ name, email = `${slug(name).replaceAll('-', '.')}@example.org` }: PersonSource) => email;

function addGroup(
  { congregation, random, pictures }: Setting,
  source: GroupSource,
  idsOf: (names?: string[]) => number[],
  others: Person[],
): void {
  const campus = named(congregation.campuses, source.campus);
  const [mainLeader, ...leaders] = idsOf(source.leaders) as [number, ...number[]];
  // A later entry for the same id wins, so a leader who is also listed as a member would end up as
  // MEMBER.
  const statuses: Group['statuses'] = new Map([
    [mainLeader, 'MAIN_LEADER'],
    ...leaders.map(id => [id, 'LEADER'] as const),
    ...idsOf(source.members).map(id => [id, 'MEMBER'] as const),
  ]);
  let requestsLeft = source.requests ?? 0;
  for (const { id, campusId } of neighbours(others, random)) {
    // Only people of the group's campus are drawn, and nobody who already has a status is
    // overwritten.
    if (campusId !== campus.id || statuses.has(id)) continue;
    // With 5 people named, a size of 12 and 2 requests, the next 7 neighbours become members, the
    // 2 after them are REQUESTING, and the one after that ends the loop.
    if (statuses.size < source.size) statuses.set(id, 'MEMBER');
    else if (requestsLeft-- > 0) statuses.set(id, 'REQUESTING');
    else break;
  }
  // Set after the filling, so these do not use up places in `size`. They replace any status the
  // person has by then, and REQUESTING wins over INVITED.
  for (const id of idsOf(source.invited)) statuses.set(id, 'INVITED');
  for (const id of idsOf(source.requesting)) statuses.set(id, 'REQUESTING');

  congregation.groups.add({
    name: source.name,
    description: source.text.map(paragraph => `<p>${escapeHtml(paragraph)}</p>`).join(''),
    pictures: picturesAt(pictures, source.picture),
    campusId: campus.id,
    groupType: named(congregation.groupTypes, source.type),
    area: named(congregation.groupAreas, source.area),
    address: source.address
      ? { name: source.address.name, ...readAddress(source.address.at, campus.country) }
      : null,
    meets: readMeets(source.meets),
    hasChildcare: source.hasChildcare ?? false,
    membershipType: source.isOpen ? 'OPEN_TO_ALL' : 'REQUEST_REQUIRED',
    places: source.places,
    ownerId: mainLeader,
    statuses,
    custom: Object.fromEntries(
      congregation.customFields.map(({ id, label, choices }) => [id, named(choices, source.fields[label]!)]),
    ),
  });
}

/** Everybody, from somewhere on: people join with those who live beside them. */
function* neighbours(people: Person[], random: Chance) {
  // Starts at a random place and wraps round: 5 people from index 3 come as 3, 4, 0, 1, 2. Nobody
  // comes twice, an empty list yields nothing, and callers may stop early.
  const start = Math.floor(random(0, people.length));
  for (let step = 0; step < people.length; step++) yield people[(start + step) % people.length]!;
}
