// A church's messages, with the poll answers received so far.
import { DateTime } from 'luxon';
import type { ServerAction, ServerMessage } from '@/app/storage/userData/message';
import { grace } from '@/server/churches/grace/messages';
import { lighthouse } from '@/server/churches/lighthouse/messages';
import { northgate } from '@/server/churches/northgate/messages';
import { Addresses, idOf } from '@/server/content/addresses';
import { campusId, notificationId } from '@/server/content/audiences';
import { propertiesOf } from '@/server/content/properties';
import type { Church } from '@/server/content/source';
import type { World } from '@/server/world';
import { readSent, type Sent, type SourceMessage } from './source';

const sources: Record<string, SourceMessage[]> = { lighthouse, grace, northgate };

const sentText = 'This message was sent from the panel beside the phone.';

type MessageContent = Omit<SourceMessage, 'sent'>;

function lastTime(sent: Sent, before: DateTime): DateTime {
  const { weekday, hour, minute } = readSent(sent);
  const time = before.set({ weekday: weekday as 1, hour, minute, second: 0, millisecond: 0 });
  return time < before ? time : time.minus({ weeks: 1 });
}

/** Uuids are the primary key on a phone, so they differ between churches. */
const uuidOf = (keyword: string, number: number) =>
  keyword === 'lighthouse' ? `message-${number}` : `${keyword}-message-${number}`;

/** The newest first. */
export function messagesOf(church: Church, world: World, origin: string): ServerMessage[] {
  let time: DateTime = DateTime.fromJSDate(world.now);
  const written = (sources[church.keyword] ?? []).map(message => {
    time = lastTime(message.sent, time);
    return { message, time: time.toMillis() };
  });
  const sent = church.keyword === 'lighthouse' ? world.mobile.sentMessages : [];
  const all = [...sent.map(({ title, time }) => ({ message: { title, text: sentText }, time })), ...written];
  return all.map(({ message, time }, index) =>
    toRecord(message, {
      church,
      world,
      origin,
      uuid: uuidOf(church.keyword, all.length - index),
      sentAt: new Date(time).toISOString(),
    }),
  );
}

/** Adds a message to Lighthouse's, and returns its uuid. */
export function sendMessage({ mobile: { sentMessages } }: World, title: string): string {
  // Phones page by time, so no two messages may share one.
  const time = Math.max(Date.now(), (sentMessages[0]?.time ?? 0) + 1);
  sentMessages.unshift({ title, time });
  return uuidOf('lighthouse', lighthouse.length + sentMessages.length);
}

/** Adds a stranger's answer to each of a church's polls. The options take turns. */
export function addVotes(church: Church, world: World): void {
  const { answers } = world.mobile;
  for (const { body_type_object: poll } of messagesOf(church, world, '')) {
    if (!poll?.options?.length) continue;
    const question = poll.question.uuid;
    const given = [...answers.values()].filter(answer => answer.question === question).length;
    const option = poll.options[given % poll.options.length]!.uuid;
    answers.set(`stranger-${given}/${question}`, { question, option });
  }
}

interface Surroundings {
  church: Church;
  world: World;
  origin: string;
  uuid: string;
  sentAt: string;
}

function toRecord(message: MessageContent, around: Surroundings): ServerMessage {
  const { title, under, text, picture, opens } = message;
  const { church, origin, uuid, sentAt } = around;
  return {
    uuid,
    title,
    subtitle: under ?? null,
    image_url: picture ? new Addresses(church.keyword, origin).picture(picture).lmw : null,
    body: text,
    created_at: sentAt,
    updated_at: sentAt,
    created_by: church.name,
    updated_by: church.name,
    deleted: 0,
    ...poll(message, around),
    actions: [...(opens ? [deepLink(church, uuid, opens)] : []), ...buttonsOf(message, around)],
    channels: [
      {
        uuid: `push-of-${uuid}`,
        message: uuid,
        type: 'push',
        status: 'sent',
        scheduled_at: sentAt,
        scheduled_by: church.name,
        data: {
          push_categories: (message.for ?? []).map(name => notificationId(church, name)),
          campuses: (message.campuses ?? []).map(name => campusId(church, name)),
          groups: (message.for ?? []).map(name => ({ name })),
        },
      },
    ],
  };
}

function buttonsOf({ title, text, buttons = {} }: MessageContent, { church, origin, uuid }: Surroundings) {
  const around = {
    addresses: new Addresses(church.keyword, origin),
    givingPage: church.givingPage,
    blankId: String,
  };
  return Object.entries(buttons).map(([label, part], index): ServerAction => {
    const [property, ...others] = propertiesOf({ ...part, name: title, kind: 'page' }, around);
    if (!property || others.length > 0)
      throw new Error(`The button "${label}" of "${title}" must do one thing`);
    const { type, icon, click, data } = property;
    return {
      uuid: `button-${index + 1}-of-${uuid}`,
      message: uuid,
      position: index + 1,
      label,
      icon,
      type,
      actions: { click },
      bos: click === 'share' ? { data: text } : data,
    };
  });
}

const deepLink = (
  { keyword }: Church,
  message: string,
  { list, entry, label }: NonNullable<SourceMessage['opens']>,
) => ({
  uuid: `link-of-${message}`,
  message,
  position: 0,
  label: label ?? null,
  icon: null,
  type: 'deep_link',
  actions: null,
  bos: {
    container: idOf(keyword, 'list', list),
    ...(entry && { item: idOf(keyword, 'item', entry) }),
    ...(label && { label }),
  },
});

function poll({ text, choose, feel, write }: MessageContent, { uuid, world }: Surroundings) {
  const votes = choose ?? feel ?? (write === undefined ? undefined : { [write]: 0 });
  if (!votes) return { body_type: 'default', body_type_uuid: null, body_type_object: null };

  const question = `question-of-${uuid}`;
  const given = [...world.mobile.answers.values()];
  const options = Object.entries(votes).map(([option, before], position) => {
    const id = `${question}-${position + 1}`;
    const count = before + given.filter(answer => answer.option === id).length;
    return { uuid: id, text: option, count, question, position };
  });
  return {
    body_type: choose ? 'question' : feel ? 'attitude_poll' : 'open_response',
    body_type_uuid: question,
    body_type_object: { question: { uuid: question, body: text }, options },
  };
}

export interface PageWanted {
  /** A time, or the last key of the page before. */
  since: string;
  limit: number;
  order: string;
}

/** The messages after that point in that order, and the key of the page that follows. */
export function pageOf(messages: ServerMessage[], { since, limit, order }: PageWanted) {
  const isDescending = order === 'descending';
  const ordered = isDescending ? messages : messages.toReversed();
  const known = ordered.findIndex(({ uuid }) => uuid === since);
  const isFurther = ({ updated_at }: ServerMessage) =>
    isDescending ? Date.parse(updated_at!) < Date.parse(since) : Date.parse(updated_at!) > Date.parse(since);
  const rest = known < 0 ? ordered.filter(isFurther) : ordered.slice(known + 1);
  const page = rest.slice(0, limit);
  return { messages: page, last_key: rest.length > limit ? page.at(-1)!.uuid : '' };
}
