// What is written in groups, and the pictures for it.
import type { Church } from '@/server/hmt/church';
import { kept } from '@/server/hmt/church';
import { type Group, membersOf } from '@/server/hmt/people/state';
import type { Table } from '@/server/hmt/table';
import { seedMessages } from './seed';

export interface Comment {
  id: number;
  creatorId: number;
  /** HTML. */
  body: string;
  createdAt: Date;
  /** Ids. */
  files: number[];
}

export interface Message extends Omit<Comment, 'creatorId'> {
  groupId: number;
  /** Null for a visitor. */
  creatorId: number | null;
  subject: string;
  leadersOnly: boolean;
  pinned: boolean;
  locked: boolean;
  /** The oldest first. */
  comments: Comment[];
  /** The ids of the people who have yet to read it. */
  unreadBy: Set<number>;
}

export interface Attachment {
  id: number;
  ownerId: number;
  /** On this server; null until the picture is uploaded. */
  path: string | null;
  mimeType: string;
}

export interface Messages {
  messages: Table<Message>;
  comments: Table<Comment>;
  files: Table<Attachment>;
  /** The ids of files that can still be uploaded, by the token in their address. */
  uploads: Map<string, number>;
}

export const messagesOf = kept(seedMessages);

export const activityOf = ({ comments, createdAt }: Message): Date => comments.at(-1)?.createdAt ?? createdAt;

/** All who are in the group have yet to read it, except for the person who has just written. */
export function markUnread(message: Message, group: Group, writerId: number | null): void {
  message.unreadBy = new Set(membersOf(group).filter(id => id !== writerId));
}

export function deleteMessage(church: Church, message: Message): void {
  const { messages, comments } = messagesOf(church);
  for (const comment of message.comments) comments.delete(comment);
  messages.delete(message);
}
