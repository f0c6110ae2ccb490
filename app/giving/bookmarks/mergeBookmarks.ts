// Joins the user's bookmarks with the church's content into the entries of My List.
import type { ContentItem } from '@/app/content/item/contentItem';
import { getImageSource } from '@/app/lists/pictures';
import { ItemType } from '@/app/media/kinds';
import { readImages } from '@/app/storage/content/readImages';
import { readRecord } from '@/app/storage/content/readJson';
import { unescapeEntities } from '@/app/storage/content/unescapeEntities';
import type { PictureSource } from '@/platform/ui/picture/types';
import type { Bookmark } from './bookmarkDocuments';
import type { BookmarkToRemove } from './bookmarks';

export interface MyListEntry {
  title?: string | null;
  subtitle?: string | null;
  image?: PictureSource | null;
  /** The item's, once it is loaded. An entry of a feed may have got a new one since it was bookmarked. */
  uuid?: string;
  applicationUuid: string;
  /** In milliseconds since 1970. */
  addedTimestamp: number;
  bookmark: Bookmark;
  /** False while its removal waits. */
  isBookmarked: boolean;
  /** The church no longer has the item. */
  isUnavailable: boolean;
  /** The uuids of the item's properties whose texts are shared. */
  shareProperties?: unknown;
}

interface MyListSources {
  applicationUuid: string;
  /** The loaded items by their uuid. */
  items: Record<string, ContentItem | undefined>;
  bookmarks: readonly Bookmark[];
  bookmarksToRemove: readonly BookmarkToRemove[];
  /** The ids of the bookmarks whose item the church no longer has. */
  unavailable: ReadonlySet<string>;
}

/** Newest first. An item that isn't loaded yet is shown as it was when it was bookmarked. */
export function mergeBookmarks({
  applicationUuid,
  items,
  bookmarks,
  bookmarksToRemove,
  unavailable,
}: MyListSources): MyListEntry[] {
  const loaded = Object.values(items).filter(item => item?.fetched);
  const byFeedGuid = new Map(loaded.map(item => [item?.feed_guid || undefined, item]));
  const removed = new Set(bookmarksToRemove.map(({ id }) => id));

  return bookmarks
    .map((bookmark): MyListEntry => {
      const { id, addedAt, target, snapshot } = bookmark;
      const own = items[target.itemUuid];
      const item = own?.fetched ? own : byFeedGuid.get(target.itemFeedGuid || '');
      return {
        ...(item ? describeItem(item) : describeSnapshot(snapshot)),
        applicationUuid,
        addedTimestamp: Date.parse(addedAt),
        bookmark,
        isBookmarked: !removed.has(id),
        isUnavailable: !item && unavailable.has(id),
      };
    })
    .sort((a, b) => b.addedTimestamp - a.addedTimestamp);
}

function describeItem({ uuid, title, subtitle, image, properties }: ContentItem) {
  const share = properties?.find(({ type }) => type === ItemType.SHARE);
  return { uuid, title, subtitle, image, shareProperties: readRecord(share?.bos).uuids };
}

/** Earlier versions of the app stored titles as feeds write them. */
const describeSnapshot = ({ title, subtitle, image }: Bookmark['snapshot']) => ({
  title: unescapeEntities(title),
  subtitle: subtitle && unescapeEntities(subtitle),
  image: getImageSource({ images: readImages(image) }),
});
