/*
 * Shows a service plan, the details of one of its items, and the teams that serve at an event.
 * Short partial entries are filled out to complete records by small builders, so each entry states
 * only what sets it apart. Everything reaches the components through props, and no store is set
 * up.
 */
import type { Individual } from '@/hmt/core/apiTypes/records';
import type { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type {
  EventPosition,
  ServicePlan,
  ServicePlanItem,
  ServicePlanSong,
  ServingAttachment,
} from '@/hmt/core/apiTypes/servingRecords';
import { ServicePlanItemDetails } from '@/hmt/serving/plan/ServicePlanItemDetailsModal';
import { ServicePlanView } from '@/hmt/serving/plan/ServingServicePlanScreen';
import { ScheduleEventPage } from '@/hmt/serving/schedule/ScheduleEventPage';
import { individuals } from './groupRecords';
import { moduleStories } from './moduleStories';

const song: ServicePlanSong = {
  keyName: 'G',
  tempo: 84,
  timeSignature: '3/4',
  ccliNumber: '4400081',
  authors: 'Ifeoma Eze and Clarence Mosher',
};

const attachments = Array.from({ length: 12 }, (_, index): ServingAttachment => {
  const id = index + 1;
  return { id, sourceType: 'link', label: `Verse ${id}`, url: `lighthouse.example/verses/${id}` };
});

/**
 * The order matters: the details story picks its item by index, and the ids and orderBy come from
 * the position.
 */
const contents: Partial<ServicePlanItem>[] = [
  { name: 'Doors open', description: 'Two people stay at the ramp until the second hymn.' },
  { name: 'Sound check' },
  { name: 'Welcome', attachments: attachments.slice(0, 1) },
  { name: 'Word', itemType: 'SECTION_HEADER', duration: 0 },
  { name: 'Hymn with a title that is too long for a single line', song, attachments },
  { name: 'Sermon', duration: 1800, attachments: attachments.slice(0, 2) },
  { name: 'Closing hymn', song: { ...song, keyName: 'F♯m' } },
];

/**
 * Defaults come first and the entry's own fields win. The sermon, at index 5, gets id 6 and
 * orderBy 3, and its 1800 replaces the 300. The first two items end up with a negative orderBy, -2
 * and -1.
 */
const items = contents.map(
  (item, index): ServicePlanItem => ({
    id: index + 1,
    name: '',
    description: '',
    duration: 300,
    orderBy: index - 2,
    itemType: 'ITEM',
    song: null,
    attachments: [],
    ...item,
  }),
);

/**
 * The duration is written by hand and matches the items: five of 300, one of 1800 and a header of
 * 0 make 3300. Adjust it when an item changes.
 */
const plan: ServicePlan = {
  id: 1,
  name: 'Sunday at Harbour',
  subtitle: 'Lighthouse keepers',
  duration: 3300,
  items,
};

const Plan = () => <ServicePlanView plan={plan} start="2027-03-07T09:00:00" />;
/**
 * Index 4 is the hymn with the long title, the song and all twelve attachments.
 */
const ItemDetails = () => <ServicePlanItemDetails item={items[4]!} />;

export const servicePlanStories = moduleStories('Church management|Service plan', {
  Plan,
  'Item details': ItemDetails,
});

const volunteers = Object.values(individuals) as Individual[];
const statuses: AssignmentStatus[] = ['ACCEPTED', 'PENDING', 'DECLINED', 'PRECHECKED'];

/**
 * Assignment ids are ten times the position's id plus the index, so position 1 gives 10 to 13.
 * They stay unique for up to ten people in a position. Volunteers are taken in order, so there
 * must be at least as many individuals as statuses.
 */
const toPosition = (id: number, name: string, people: readonly AssignmentStatus[]): EventPosition => ({
  id,
  position: { id, name },
  assignments: people.map((status, index) => ({
    id: id * 10 + index,
    status,
    assignmentSwapId: null,
    replacementId: null,
    actions: {},
    volunteer: { individual: volunteers[index]! },
  })),
});

/**
 * Red door has one person in each status, Hymn books has nobody, and Piano has a single accepted
 * person.
 */
const event = {
  id: 1,
  name: '',
  start: '2027-03-07T09:00:00',
  end: '2027-03-07T09:50:00',
  eventTeams: [
    {
      id: 1,
      team: { id: 1, name: 'Welcome' },
      eventPositions: [toPosition(1, 'Red door', statuses), toPosition(2, 'Hymn books', [])],
    },
    {
      id: 2,
      team: { id: 2, name: 'Music' },
      eventPositions: [toPosition(3, 'Piano', statuses.slice(0, 1))],
    },
  ],
};

export const servingTeamStories = moduleStories('Church management|Serving team', {
  Teams: () => <ScheduleEventPage event={event} />,
});
