// Routes of what is written in groups.
import { z } from 'zod';
import { demand } from '@/server/hmt/actions';
import { groupActions } from '@/server/hmt/people/rights';
import { Refusal } from '@/server/hmt/refusal';
import { id, paged, type Route, route, signedIn, type Viewing } from '@/server/hmt/route';
import { presentComment, presentMessage } from './present';
import { messageActions, messagesShown } from './rights';
import { activityOf, deleteMessage, type Message, markUnread, messagesOf } from './state';
import { typedHtml } from './typedHtml';
import { checkAttachments } from './uploads';

/** A message that isn't for the viewer doesn't exist for them. */
function findMessage(call: Viewing & { ids: { id: number } }): Message {
  // An unknown id and a hidden message give the same answer, so the reply doesn't reveal that a
  // hidden message exists. Routes call this before demanding any other right, for the same reason.
  const message = messagesOf(call.church).messages.get(call.ids.id);
  if (!message || !messageActions(call, message).canView.allowed) {
    throw new Refusal('NOT_FOUND', 'There is no such message');
  }
  return message;
}

/**
 * Everything is optional because PUT sends only what changes. POST spreads these fields too, then
 * overrides subject and body to make them required.
 */
const contentFields = {
  subject: z.string().optional(),
  body: z.string().optional(),
  leadersOnly: z.boolean().optional(),
  pinned: z.boolean().optional(),
  locked: z.boolean().optional(),
  attachmentIds: z.array(id).optional(),
};

interface Sender {
  firstName: string;
  lastName: string;
  email: string;
}

/** Anybody may write to a group's leaders, who learn from the text whom to answer. */
function signInquiry(text: string, { firstName, lastName, email }: Sender): string {
  // Spaces alone count as missing. The address is trimmed before it is checked, so one with spaces
  // around it passes, and it is trimmed again when it is written below.
  if (![text, firstName, lastName].every(it => it.trim()) || !z.email().safeParse(email.trim()).success) {
    throw new Refusal('INVALID', 'A name, an e-mail address and a message are needed');
  }
  // The result is still plain text: the message, an empty line, the full name, and the address on
  // a line of its own. The caller passes it through typedHtml.
  return `${text.trim()}\n\n${firstName.trim()} ${lastName.trim()}\n${email.trim()}`;
}

const requireText = (text: string, name: string) => {
  if (!text.trim()) throw new Refusal('INVALID', `The ${name} is missing`);
};

const messages: Route[] = [
  route('GET groups/{id}/messages', {}, call => {
    const group = call.church.groups.find(call.ids.id);
    demand(groupActions(call, group), 'canViewGroupMessages');
    // Pinned messages come first: if only b is pinned, 1 - 0 is positive and b moves ahead. If
    // both or neither are pinned, the difference is 0 and the latest activity decides, newest
    // first.
    const sorted = messagesShown(call, group).sort(
      (a, b) => Number(b.pinned) - Number(a.pinned) || activityOf(b).getTime() - activityOf(a).getTime(),
    );
    return paged(sorted, call.paging, message => presentMessage(call, message));
  }),

  route('GET messages/{id}', {}, call => presentMessage(call, findMessage(call))),

  route(
    'POST groups/{id}/messages',
    {
      body: {
        ...contentFields,
        subject: z.string(),
        body: z.string(),
        firstName: z.string().optional(),
        lastName: z.string().optional(),
        email: z.string().optional(),
      },
    },
    call => {
      const { church, viewer, body } = call;
      const { leadersOnly = false, pinned = false, locked = false, attachmentIds = [] } = body;
      // The email gets no default, because whether it was sent at all decides what kind of message
      // this is.
      const { firstName = '', lastName = '', email } = body;
      const group = church.groups.find(call.ids.id);
      // Sending an email field turns the message into an inquiry, for signed-in people as well as
      // visitors. It then needs no right to write in the group, but must pass signInquiry.
      const isInquiry = email !== undefined;
      if (!isInquiry) demand(groupActions(call, group), 'canAddGroupMessage');
      requireText(body.subject, 'subject');
      checkAttachments(call, attachmentIds);
      // The record is built before add runs, so a refusal from signInquiry stores nothing.
      // Inquiries are forced to be for leaders only and can't be pinned or locked: pinned: true
      // sent with an email is stored as false. A visitor's message has null as its creator.
      const message = messagesOf(church).messages.add({
        groupId: group.id,
        creatorId: viewer?.id ?? null,
        subject: body.subject.trim(),
        body: typedHtml(isInquiry ? signInquiry(body.body, { firstName, lastName, email }) : body.body),
        createdAt: church.now(),
        leadersOnly: leadersOnly || isInquiry,
        pinned: pinned && !isInquiry,
        locked: locked && !isInquiry,
        files: attachmentIds,
        comments: [],
        unreadBy: new Set(),
      });
      // The unreadBy set starts empty, so this has to happen before the message is presented,
      // which reads it.
      markUnread(message, group, message.creatorId);
      return presentMessage(call, message);
    },
  ),

  route('PUT messages/{id}', { body: contentFields }, call => {
    const message = findMessage(call);
    demand(messageActions(call, message), 'canEdit');
    // What remains in settings is leadersOnly, pinned and locked.
    const { subject, body, attachmentIds, ...settings } = call.body;
    // A subject left out stays as it is, but one that is sent mustn't be blank.
    if (subject !== undefined) requireText(subject, 'subject');
    if (attachmentIds) checkAttachments(call, attachmentIds, message.files);
    // Both checks are done by now, so a refusal from them leaves the message unchanged. From here
    // on, a field that is undefined keeps its old value.
    message.subject = subject?.trim() ?? message.subject;
    message.body = body === undefined ? message.body : typedHtml(body);
    // Only a missing list keeps the files; an empty one removes them all. In the same way, ?? lets
    // a false below switch a setting off, which || would ignore.
    message.files = attachmentIds ?? message.files;
    message.leadersOnly = settings.leadersOnly ?? message.leadersOnly;
    message.pinned = settings.pinned ?? message.pinned;
    message.locked = settings.locked ?? message.locked;
    return presentMessage(call, message);
  }),

  route('DELETE messages/{id}', {}, call => {
    const message = findMessage(call);
    demand(messageActions(call, message), 'canDelete');
    deleteMessage(call.church, message);
  }),
];

const comments: Route[] = [
  route('GET messages/{id}/comments', { query: { sortBy: z.literal('NEWEST').optional() } }, call => {
    const message = findMessage(call);
    // Fetching the comments is what marks a message as read; fetching the message alone doesn't.
    // It therefore needs a signed-in person.
    message.unreadBy.delete(signedIn(call).id);
    // Comments are stored oldest first and shown newest first. The reversal must work on a copy,
    // since presentMessage counts on the stored order to find the latest ones.
    return paged(message.comments.toReversed(), call.paging, comment =>
      presentComment(call, message, comment),
    );
  }),

  route(
    'POST messages/{id}/comments',
    { body: { body: z.string(), attachmentIds: z.array(id).default([]) } },
    call => {
      const { church, body } = call;
      const message = findMessage(call);
      // Unlike a message, a comment always has somebody signed in as its creator.
      const { id: creatorId } = signedIn(call);
      demand(messageActions(call, message), 'canComment');
      // A comment may go without text if it brings at least one attachment.
      if (body.attachmentIds.length === 0) requireText(body.body, 'text');
      checkAttachments(call, body.attachmentIds);
      const comment = messagesOf(church).comments.add({
        creatorId,
        body: typedHtml(body.body),
        createdAt: church.now(),
        files: body.attachmentIds,
      });
      // The comment is now in the table of comments and in its message's own list. Adding it at
      // the end keeps that list oldest first.
      message.comments.push(comment);
      // A new comment makes the message news again, even for people who had read it.
      markUnread(message, church.groups.find(message.groupId), creatorId);
      return presentComment(call, message, comment);
    },
  ),
];

export const messageRoutes = [...messages, ...comments];
