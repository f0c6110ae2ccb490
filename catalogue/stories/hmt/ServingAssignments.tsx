/*
 * Shows serving assignments in their different states, as status badges, list rows and a summary,
 * along with blockout dates and attachments. One table of states feeds both the badges and the
 * rows: its titles become the ids under which the assignments are stored, and the components are
 * given those ids. Two stores differ only in the family filter. The summary takes a whole
 * assignment as a prop instead of an id.
 */
import type { Individual } from '@/hmt/core/apiTypes/records';
import type { ServingAttachment, ServingEvent } from '@/hmt/core/apiTypes/servingRecords';
import type { ModuleState } from '@/hmt/core/store/state';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { AttachmentsSection } from '@/hmt/serving/components/AttachmentsSection';
import { CardSection } from '@/hmt/serving/components/CardSection';
import { ServingAssignmentStatus } from '@/hmt/serving/components/ServingAssignmentStatus';
import { ServingAssignmentSummary } from '@/hmt/serving/components/ServingAssignmentSummary';
import { ServingAssignmentCell } from '@/hmt/serving/list/ServingAssignmentCell';
import { ServingBlockoutDateCell } from '@/hmt/serving/list/ServingBlockoutDateCell';
import { servingReducer } from '@/hmt/serving/model/familyFilter';
import type { StoredAssignment } from '@/hmt/serving/model/servingAssignmentModule';
import { individuals } from './groupRecords';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

const early: ServingEvent = {
  id: 1,
  name: 'Early service',
  start: '2027-03-07T09:00:00',
  end: '2027-03-07T09:50:00',
};
/**
 * Copies the first event but has no name of its own, so an event with an empty name is covered as
 * well.
 */
const late: ServingEvent = {
  ...early,
  id: 2,
  name: '',
  start: '2027-03-07T11:00:00',
  end: '2027-03-07T12:10:00',
};

/**
 * The action stays allowed while a reason is attached, so a component that looks only at allowed
 * would miss the pending request.
 */
const withReason = (reason: string) => ({ canFindReplacement: { allowed: true, reasons: [reason] } });

/**
 * The changes are spread last and win over the defaults. They replace whole fields: passing
 * actions drops the default object rather than merging with it.
 */
const createAssignment = (id: string, changes: Partial<StoredAssignment> = {}): StoredAssignment => ({
  id,
  status: 'PENDING',
  assignmentSwapId: null,
  replacementId: null,
  actions: {},
  volunteer: { individual: 2 },
  scheduleId: 1,
  eventPositionId: 1,
  categoryId: 1,
  event: early,
  associatedEvents: [early, late],
  position: { id: 1, name: 'Red door' },
  team: { id: 1, name: 'Welcome' },
  schedule: { samePeopleServeAllTimes: true, events: [early, late], associatedTimes: [] },
  ...changes,
});

/**
 * The keys are variant titles and assignment ids at once, so they must be unique, and renaming one
 * renames its record too.
 */
const states: Record<string, Partial<StoredAssignment>> = {
  Pending: {},
  'Offered in a swap': { assignmentSwapId: 55 },
  'A swap is pending': { actions: withReason('HAS_ACTIVE_SWAP_REQUEST') },
  'A replacement is pending': { actions: withReason('HAS_ACTIVE_REPLACEMENT_REQUEST') },
  Accepted: { status: 'ACCEPTED' },
  Declined: { status: 'DECLINED' },
  'Checked in': { status: 'CHECKED_IN' },
};

/**
 * For example, Declined becomes a record with id "Declined" and status DECLINED, and all else from
 * the defaults.
 */
const assignments = Object.fromEntries(
  Object.entries(states).map(([id, changes]) => [id, createAssignment(id, changes)]),
);

/**
 * The first runs overnight and has no reason; the second covers four whole days across the end of
 * a month and has a long one.
 */
const blockoutDates = {
  1: { id: 1, individualId: 2, start: '2027-03-12T18:00:00', end: '2027-03-13T09:00:00', reason: '' },
  2: {
    id: 2,
    individualId: 2,
    start: '2027-04-29T00:00:00',
    end: '2027-05-02T23:59:59',
    reason: 'At my sister’s in Halifax, and back on the last ferry of Sunday evening',
  },
};

/**
 * The current user is 1, while the assignments and blockout dates belong to individual 2. The
 * filter therefore decides whether that person is switched on next to the user.
 */
const createState = (familyFilter: Record<number, boolean>) =>
  ({
    entities: { individuals, servingAssignments: assignments, servingBlockoutDates: blockoutDates },
    appConfig: { currentUserId: 1, tokens: { accessToken: '', refreshToken: '' } },
    serving: { familyFilter },
  }) as Partial<ModuleState>;

const ofUser = { state: createState({ 1: true }), areaReducers: { serving: servingReducer } };
/**
 * Keeps the reducer and replaces the state, so individual 2 is now in the filter.
 */
const ofFamily = { ...ofUser, state: createState({ 1: true, 2: true }) };

/**
 * Each state gives two entries, without and with a label, so seven states make fourteen variants.
 */
const Statuses = () => (
  <Variants
    variants={Object.fromEntries(
      Object.keys(states).flatMap(id => [
        [id, <ServingAssignmentStatus assignmentId={id} key={id} />],
        [`${id}, with a label`, <ServingAssignmentStatus assignmentId={id} key={id} variant="label" />],
      ]),
    )}
  />
);

const Rows = () => (
  <ScreenScrollView padBottom>
    {Object.keys(states).map(id => (
      <ServingAssignmentCell id={id} key={id} />
    ))}
    {Object.keys(blockoutDates).map(id => (
      <ServingBlockoutDateCell id={id} key={id} />
    ))}
  </ScreenScrollView>
);

/**
 * Stored assignments hold the volunteer as an id. The summary gets the full record, since this
 * assignment is passed directly and not read from the store.
 */
const offer = { ...createAssignment('1'), volunteer: { individual: individuals[2] as Individual } };

const Summary = () => (
  <ScreenScrollView>
    <CardSection paddingTop>
      <ServingAssignmentSummary assignment={offer} />
    </CardSection>
  </ScreenScrollView>
);

/**
 * One is a file with a relative path, one a link without a scheme, and one a long link with an
 * empty label.
 */
const attachments: ServingAttachment[] = [
  { id: 1, sourceType: 'file', url: '/files/door.pdf', label: 'What to do at the red door.pdf' },
  { id: 2, sourceType: 'link', url: 'lighthouse.example/welcome', label: 'Welcome team' },
  {
    id: 3,
    sourceType: 'link',
    url: 'https://lighthouse.example/teams/welcome/places/red-door/opening-times',
    label: '',
  },
];

const Attachments = () => (
  <ScreenScrollView>
    <AttachmentsSection attachments={attachments} />
  </ScreenScrollView>
);

const TITLE = 'Church management|Assignment';

/**
 * Options apply to a whole call, so the second store needs a second call. Sharing the title keeps
 * both sets under one heading.
 */
export const assignmentStories = [
  moduleStories(TITLE, { Statuses, Rows, Attachments }, ofUser),
  moduleStories(TITLE, { 'Rows of a family': Rows, Summary }, ofFamily),
];
