// Routes for people, families, groups and the church's reference lists.
import { z } from 'zod';
import { demand } from '@/server/hmt/actions';
import { keepImage } from '@/server/hmt/files';
import { createMagicLink } from '@/server/hmt/magicLinks';
import { Refusal } from '@/server/hmt/refusal';
import { id, paged, type Route, route, signedIn, type Viewing } from '@/server/hmt/route';
import { filters, matchesWords, search } from '@/server/hmt/search';
import { countries, meetDays, meetTimes, mobileCarriers } from './lists';
import { presentCampus, presentFamily, presentGroup, presentPerson } from './present';
import { type Changes, changeProfile, checkProfile, contactFields, profileFields } from './profile';
import { demandLeader, familyActions, groupActions, personActions } from './rights';
import { personFields } from './search';
import { addPerson, nameOf, type Person, removePerson, sortByName } from './state';

const individuals: Route[] = [
  route('GET me', {}, call => presentPerson(call, signedIn(call))),

  route('GET individuals/{id}', {}, call => {
    // The returned person is not needed here; the call stands for its check alone, ahead of the
    // lookup.
    signedIn(call);
    return presentPerson(call, call.church.people.find(call.ids.id));
  }),

  route(
    'GET individuals',
    {
      query: {
        name: z.string().default(''),
        exclude: z.strictObject({ groupIds: z.array(id).default([]) }).default({ groupIds: [] }),
      },
    },
    call => {
      demandLeader(call);
      const { church, query, paging } = call;
      const matches = matchesWords(query.name);
      // Ids become groups first, because both the check on rights and the filter below need the
      // whole group.
      const excluded = query.exclude.groupIds.map(id => church.groups.find(id));
      // Who is missing from the result is in the group.
      for (const group of excluded) demand(groupActions(call, group), 'canAddRemoveMembers');
      // Having any status in an excluded group leaves a person out, so the invited and those
      // asking to join are missing as well as the members.
      const found = church.people.filter(
        person => matches(nameOf(person)) && !excluded.some(({ statuses }) => statuses.has(person.id)),
      );
      // Sorting comes before paging, so that the pages cut up one list in a single order by name.
      return paged(sortByName(found), paging, person => presentPerson(call, person));
    },
  ),

  route('POST search/individuals/results', { body: { filters } }, call => {
    demandLeader(call);
    // The call is passed along because some fields check the viewer's rights: a filter on a
    // group's statuses or on an event's answers makes its own demand while the condition is being
    // built.
    const matches = search(call.body.filters, personFields, call);
    return paged(sortByName(call.church.people.filter(matches)), call.paging, person =>
      presentPerson(call, person),
    );
  }),

  route('POST individuals', { body: profileFields }, call => {
    const { church, body } = call;
    const { familyId, campusId } = signedIn(call);
    // The new person joins the viewer's own family and campus, so the viewer has to be a head of
    // that household.
    demand(familyActions(call, church.families.find(familyId)), 'canEdit');
    // An absent name becomes an empty one, so checkProfile sees both names whether or not the body
    // has them.
    const { firstName = '', lastName = '' } = body;
    // The check has to precede addPerson, or refused details would leave a person behind in the
    // congregation.
    checkProfile(church, { ...body, firstName, lastName });
    // Without a position given here, addPerson would make the newcomer a PRIMARY_CONTACT. The body
    // is applied afterwards and may still carry another position.
    const person = addPerson(church, { firstName, lastName, familyId, campusId, familyPosition: 'OTHER' });
    changeProfile(person, body);
    return presentPerson(call, person);
  }),

  route('PUT individuals/{id}', { body: profileFields }, call => {
    // Else a child could become a head of the household.
    if (call.body.familyPosition) {
      // This is the family of the person being edited, not the viewer's. The demand comes on top
      // of the one for the profile, which `changed` makes in either case.
      const { familyId } = call.church.people.find(call.ids.id);
      demand(familyActions(call, call.church.families.find(familyId)), 'canEdit');
    }
    return changed(call);
  }),

  route('PUT individuals/{id}/contact_info', { body: contactFields }, changed),

  route('POST individuals/{id}/photo', { body: { photo: z.file() } }, async call => {
    const person = editable(call);
    // The image is kept only after `editable` has let the viewer through, so a refused call stores
    // nothing. One path then serves as both sizes.
    const path = keepImage(call.church, new Uint8Array(await call.body.photo.arrayBuffer()));
    person.pictures = { thumbnail: path, medium: path };
    return presentPerson(call, person);
  }),

  route('DELETE individuals/{id}', {}, call => {
    const person = editable(call);
    // removePerson deletes statuses but does not touch a group's ownerId, which would go on naming
    // somebody who no longer exists.
    if (call.church.groups.filter(({ ownerId }) => ownerId === person.id).length > 0) {
      throw new Refusal('CONFLICT', 'This person still has a group');
    }
    removePerson(call.church, person);
  }),
];

type EditCall = Viewing & { ids: { id: number } };

/**
 * Returns the table's own row rather than a copy, and callers write straight to it. Going through
 * here puts the demand before any change.
 */
function editable(call: EditCall): Person {
  const person = call.church.people.find(call.ids.id);
  demand(personActions(call, person), 'canEditProfile');
  return person;
}

/**
 * Shared by both PUT routes, which differ in the fields they accept. Rights are checked first,
 * then the details, and only then is the person changed.
 */
function changed(call: EditCall & { body: Changes }) {
  const person = editable(call);
  checkProfile(call.church, call.body);
  changeProfile(person, call.body);
  return presentPerson(call, person);
}

const readFamily = (call: EditCall) => {
  const family = call.church.families.find(call.ids.id);
  demand(familyActions(call, family), 'canView');
  return presentFamily(call, family);
};

const families: Route[] = [
  route('GET families/{id}', {}, readFamily),

  // Nobody here is inactive.
  route('GET checkin/families/{id}', { query: { includeInactive: id.optional() } }, readFamily),

  route(
    'PUT families/{id}',
    { body: { name: z.string().trim().min(1).optional(), authorizedIndividuals: z.array(id).optional() } },
    call => {
      const { church, ids, body } = call;
      const family = church.families.find(ids.id);
      demand(familyActions(call, family), 'canEdit');
      // Else the family could see the profile of anybody whom it names.
      for (const person of body.authorizedIndividuals ?? []) {
        // Every id is checked before the first assignment, so one refusal leaves the name and the
        // list as they were. People already on the list pass, because being authorized makes them
        // known to the family; a client can therefore send the old list back with one addition.
        demand(personActions(call, church.people.find(person)), 'canViewProfile');
      }
      family.name = body.name ?? family.name;
      // The list sent replaces the old one entirely: an empty array clears it, while a missing one
      // keeps it.
      family.authorized = body.authorizedIndividuals ?? family.authorized;
      return presentFamily(call, family);
    },
  ),
];

const groups: Route[] = [
  route('GET groups/{id}', {}, call => presentGroup(call, call.church.groups.find(call.ids.id))),
];

/** Each is one whole page. */
const lists: Route[] = [
  route('GET campuses', {}, ({ church }) => [...church.campuses].map(presentCampus)),
  route('GET church/countries', {}, () => countries),
  route('GET church/mobile_carriers', {}, () => mobileCarriers),
  route('GET church/group_custom_fields', {}, ({ church }) => church.customFields),
  route('GET group_types', {}, ({ church }) => church.groupTypes),
  route('GET group_areas', {}, ({ church }) => church.groupAreas),
  route('GET group_meet_days', {}, () => meetDays),
  route('GET group_meet_times', {}, () => meetTimes),
];

const magicLink = route(
  'GET magic_link',
  { query: { redirectType: z.literal('WEB_APP'), redirectUrl: z.string(), authErrorUrl: z.string() } },
  call => ({ url: createMagicLink(call, call.query.redirectUrl) }),
);

export const peopleRoutes = [...individuals, ...families, ...groups, ...lists, magicLink];
