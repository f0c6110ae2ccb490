// The users' bookmarks. The app makes their ids, so that a change which is sent twice is harmless.
import type { Context } from './resolvers';
import type { Membership } from './state';

interface Snapshot {
  title: string;
  subtitle?: string | null;
  image?: string | null;
}

export interface BookmarkInput {
  id: string;
  applicationUuid: string;
  addedAt: string;
  target: { containerUuid: string; itemUuid: string; itemFeedGuid?: string | null };
  snapshot: Snapshot;
}

/** In the form that the API returns. */
export interface BookmarkRecord extends Omit<BookmarkInput, 'applicationUuid' | 'snapshot'> {
  application: { id: string };
  /** The demo's pictures are on this server, which can be reached under several names. */
  snapshot: Omit<Snapshot, 'image'> & {
    image?: Snapshot['image'] | ((args: unknown, context: Context) => string);
  };
}

const separator = 'ú';

export const createBookmarkId = (
  application: string,
  { itemUuid, itemFeedGuid }: Pick<BookmarkInput['target'], 'itemUuid' | 'itemFeedGuid'>,
) => application + separator + (itemFeedGuid ? `IF:${itemFeedGuid}` : `I:${itemUuid}`);

export const applicationOf = (id: string) => id.split(separator)[0]!;

export function addBookmark({ bookmarks }: Membership, { applicationUuid, ...bookmark }: BookmarkInput) {
  const known = bookmarks.find(({ id }) => id === bookmark.id);
  if (known) return known;
  const added: BookmarkRecord = { ...bookmark, application: { id: applicationUuid } };
  bookmarks.push(added);
  return added;
}

export function removeBookmark(membership: Membership, removed: string): void {
  membership.bookmarks = membership.bookmarks.filter(({ id }) => id !== removed);
}
