// An item as its screens need it: the database row with its properties, parent and related items.
import type { Container, ContainerChild, Item, ItemProperty } from '@/app/storage/content/rows';
import type { PictureSource } from '@/platform/ui/picture/types';
import type { RelatedContentType } from './related/relatedContent';

export interface RelatedItem extends ContainerChild {
  properties: ItemProperty[];
  subtitle: string | null;
  image: PictureSource;
}

export interface LoadedItem extends Item {
  title: string | null;
  /** The properties of the action bar; absent when they couldn't be read. */
  actions?: ItemProperty[];
  properties: ItemProperty[];
  videoThumbUrl: string | null;
  isAudio: boolean;
  parent: Container;
  image: PictureSource;
  relatedContentType?: RelatedContentType;
  /** Absent until they are read, which is after the item is shown. */
  relatedItems?: RelatedItem[];
}

/** A record of the `items` slice. Until its first load succeeds it holds only the flags. */
export interface ContentItem extends Partial<LoadedItem> {
  isFetching?: boolean;
  fetched?: boolean;
  isFetchFailed?: boolean;
}
