// The server's records of groups' needs, as they are sent.
import type { EntityActions } from './entityActions';
import type { AddressRecord, Group, Individual } from './records';

export interface NeedItem {
  id: number;
  needId: number;
  name: string;
  /** "yyyy-MM-dd" */
  date: string;
  /** Null while nobody has taken it. */
  assignee: Individual | null;
  actions: EntityActions<'canAssignSelf' | 'canChangeAssignment' | 'canDelete' | 'canRemoveAssignment'>;
}

export interface Need {
  id: number;
  name: string;
  /** HTML, or an empty text. */
  description: string;
  groupId: number;
  group?: Group;
  coordinator: Individual | null;
  /** Whether it is also offered to the whole church. */
  isPublic: boolean;
  /** By date. */
  items: NeedItem[];
  itemsTaken: number;
  totalItems: number;
  actions: EntityActions<'canDelete' | 'canEdit' | 'canReassignNeedCoordinator'>;
}

/** A need as the whole church sees it. Only items from today on count. */
export interface PublicNeed {
  id: number;
  name: string;
  /** HTML, or an empty text. */
  description: string;
  /** Where to bring the items. */
  address: AddressRecord | null;
  coordinator: Individual | null;
  group?: Group;
  /** The items that nobody has taken. */
  items: NeedItem[];
  itemsTaken: number;
  totalItems: number;
}

/** A public need whose `items` are those that one person has taken. */
export type IndividualPublicNeed = PublicNeed;

export interface NeedItemContent {
  name: string;
  /** "yyyy-MM-dd" */
  date: string;
  /** Null takes the item from its assignee. */
  assigneeId?: number | null;
}

/** What an edit of a need sends; its items are sent one by one. */
export interface NeedContent {
  name: string;
  description: string;
  coordinatorId: number;
  isPublic: boolean;
}

export interface NewNeedContent extends NeedContent {
  groupId: number;
  items: NeedItemContent[];
}
