/*
 * Shows group messages, their comments and the composer for writing them. Messages and comments
 * are written as plain arrays, numbered by position and turned into records by id, which are
 * merged into the group state. The lists then get only the ids and their cells find the records in
 * the store. The composers don't use those records: they get their text and photos as props and
 * send to a function that logs.
 */
import { action } from '@/catalogue/engine/action';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import type { ModuleState } from '@/hmt/core/store/state';
import { GroupMessageCell } from '@/hmt/groups/messages/GroupMessageCell';
import { MessageCommentRow } from '@/hmt/groups/messages/MessageCommentRow';
import { MessageComposer } from '@/hmt/groups/messages/MessageComposer';
import { List } from '@/hmt/kit/lists/List';
import { allow, createGroupState } from './groupRecords';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

const picture = (name: string) => pictureUrl(`lighthouse/${name}/lmw.jpg`);

/**
 * Every message spreads this first and then overrides what differs. The files, comments and
 * actions objects are shared by reference between the messages, so they must not be changed in
 * place.
 */
const base = {
  groupId: 7,
  creator: 2,
  created: '2026-03-02T19:05:00-04:00',
  unread: false,
  leadersOnly: false,
  pinned: false,
  locked: false,
  files: [],
  recentComments: [],
  actions: {},
};

/**
 * Ids count from 1, so the first message is 1 and the last is 3. Inserting a message shifts the
 * ids of those after it. The three differ in pinned, unread and leaders-only state, and the last
 * has no creator.
 */
const messages = [
  { ...base, subject: 'Door, chair, plate', body: 'The door sticks, so push.', pinned: true },
  {
    ...base,
    subject: 'A question that is longer than a phone is wide',
    body: 'Zacchaeus is up the tree before anybody has called him.<br>What was he hoping for?',
    creator: 3,
    unread: true,
    actions: allow('canEdit', 'canDelete'),
  },
  { ...base, subject: 'Inquiry', body: 'Is there a ramp?', creator: null, leadersOnly: true },
].map((message, index) => ({ ...message, id: index + 1 }));

/**
 * Covers web addresses with and without a scheme, a one-word comment and one with a picture. All
 * of them share the creation time of the messages.
 */
const comments = [
  { body: 'Bread. Two loaves, as in www.lighthouse.example/bread.', creator: 3, files: [] },
  { body: 'Pie.', creator: 4, files: [] },
  { body: 'This is how it began last time: https://lighthouse.example/soup', creator: 1, files: [] },
  {
    body: '',
    creator: 2,
    files: [{ url: picture('soup-kitchen'), mimeType: 'image/jpeg' }],
  },
].map((comment, index) => ({ ...comment, id: index + 1, created: base.created }));

/**
 * Turns [{ id: 1 }, { id: 2 }] into an object with the keys 1 and 2. If two items had the same id,
 * the later one would win.
 */
const byId = <Item extends { id: number }>(items: Item[]) =>
  Object.fromEntries(items.map(item => [item.id, item]));

const group = createGroupState({});
/**
 * The group's own entities are spread in again, because setting entities would otherwise drop the
 * people whom the creators refer to. The fixtures are simpler than the real records, hence the
 * cast through unknown.
 */
const state = {
  ...group,
  entities: { ...group.entities, messages: byId(messages), messageComments: byId(comments) },
} as unknown as Partial<ModuleState>;

/**
 * Keeps the order of the array, which is the order the lists receive.
 */
const idsOf = (items: { id: number }[]) => items.map(({ id }) => id);
const messageIds = idsOf(messages);
const commentIds = idsOf(comments);

const InList = () => <List cellComponent={GroupMessageCell} items={messageIds} />;
const Comments = () => <List cellComponent={MessageCommentRow} items={commentIds} variant="minimal" />;

/**
 * Logs the text and attachment ids and resolves to an empty object at once, so sending never fails
 * here.
 */
const send = async (text: string, attachmentIds: number[]) => {
  action('Send')(text, attachmentIds);
  return {};
};

const composer = { discardQuestion: { title: '', message: '' }, errorText: '', onSend: send };

/**
 * One photo for each state named in the story's label: a docId of 1 for sent, isLoading for on its
 * way, and a docId of null for failed.
 */
const photos = [
  { uri: picture('long-table'), docId: 1 },
  { uri: picture('soup-kitchen'), isLoading: true },
  { uri: picture('harbour-morning'), docId: null },
];

/**
 * The shared props are spread first and each composer adds its own. The two-line text is in braces
 * because \n is an escape only in a JavaScript string, not in a plain JSX attribute.
 */
const Composers = () => (
  <Variants
    isWide
    variants={{
      Empty: <MessageComposer {...composer} placeholder="Comment..." />,
      'With a text of two lines': (
        <MessageComposer {...composer} initialBody={'Still hot.\nCome.'} isEdit placeholder="Message..." />
      ),
      'Photos: sent, on their way and failed': (
        <MessageComposer
          {...composer}
          initialBody="Before, and after."
          initialImages={photos}
          placeholder="Comment..."
        />
      ),
    }}
  />
);

export const messageStories = moduleStories(
  'Church management|Group message',
  { 'In a list': InList, Comments, Composer: Composers },
  { state },
);
