// Creates what the demo's groups have written.
import { DateTime } from 'luxon';
import { messages as lighthouse } from '@/server/churches/lighthouse/congregation/messages';
import { messages as northgate } from '@/server/churches/northgate/groupMessages';
import type { Church } from '@/server/hmt/church';
import { membersOf, named, nameOf } from '@/server/hmt/people/state';
import { Table } from '@/server/hmt/table';
import type { GroupPeople, MessageSource } from './source';
import type { Message, Messages } from './state';
import { typedHtml } from './typedHtml';

const sources: Record<string, (groups: GroupPeople[]) => MessageSource[]> = {
  lighthouse: () => lighthouse,
  northgate,
};

/** The groups with the names of those who are in them. */
export const peopleOfGroups = ({ groups, people }: Church): GroupPeople[] =>
  [...groups].map(group => ({
    name: group.name,
    people: membersOf(group).map(id => nameOf(people.find(id))),
  }));

/** Finds people by name faster than `personNamed`, for large amounts. */
export function createPeopleIndex({ people }: Church): (name: string) => number {
  const ids = new Map([...people].map(person => [nameOf(person), person.id]));
  return name => {
    const id = ids.get(name);
    if (!id) throw new Error(`The demo's congregation has no "${name}"`);
    return id;
  };
}

const commentsADay = 8;
/** In minutes after midnight. */
const firstComment = 8 * 60 + 15;
const minutesBetweenComments = 93;

export function seedMessages(church: Church): Messages {
  const state: Messages = {
    messages: new Table(),
    comments: new Table(),
    files: new Table(),
    uploads: new Map(),
  };
  const idOf = createPeopleIndex(church);

  for (const source of sources[church.keyword]!(peopleOfGroups(church))) {
    const { subject, text, from, daysAgo, time, pictures = [], comments = [] } = source;
    const group = named(church.groups, source.group);
    const { timezone } = church.campuses.find(group.campusId);
    const [hour, minute] = time.split(':').map(Number) as [number, number];
    const midnight = DateTime.fromJSDate(church.begunAt, { zone: timezone })
      .startOf('day')
      .minus({ days: daysAgo })
      .toMillis();
    /** Luxon's own sums would take long for so many comments. */
    const after = (days: number, minutes: number) => new Date(midnight + (days * 1440 + minutes) * 60_000);
    const creatorId = from ? idOf(from) : null;
    const message: Omit<Message, 'id'> = {
      groupId: group.id,
      creatorId,
      subject,
      body: source.isHtml ? text : typedHtml(text),
      createdAt: after(0, hour * 60 + minute),
      leadersOnly: source.leadersOnly ?? false,
      pinned: source.pinned ?? false,
      locked: source.locked ?? false,
      files: pictures.map(
        name =>
          state.files.add({
            ownerId: idOf(from!),
            path: `/pictures/${church.keyword}/${name}/lmw.jpg`,
            mimeType: 'image/jpeg',
          }).id,
      ),
      comments: comments.map(([name, text], index) =>
        state.comments.add({
          creatorId: idOf(name),
          body: typedHtml(text),
          createdAt: after(
            1 + Math.floor(index / commentsADay),
            firstComment + (index % commentsADay) * minutesBetweenComments,
          ),
          files: [],
        }),
      ),
      unreadBy: new Set(source.isNew ? membersOf(group).filter(id => id !== creatorId) : []),
    };
    state.messages.add(message);
  }
  return state;
}
