// The bookmark toggle in the header of an item that can be listened to or watched.
import { BookmarkButtonLarge } from '@/app/design/buttons/BookmarkButtonLarge';
import { BookmarkButtonContainer } from '@/app/giving/bookmarks/BookmarkButtonContainer';
import { stringifyItemImages } from '@/app/lists/pictures';
import { isBookmarkable } from '@/app/media/properties';
import type { ContentItem } from './contentItem';

interface Props {
  item?: ContentItem;
  applicationUuid: string;
  onColor?: string;
}

export function HeaderBookmarkButton({ item, applicationUuid, onColor }: Props) {
  if (!item?.uuid || !isBookmarkable(item.properties ?? [])) return null;
  const { uuid, feed_guid, parent, name, subtitle, images } = item;
  return (
    <BookmarkButtonContainer
      applicationUuid={applicationUuid}
      inputs={{
        target: { itemUuid: uuid, itemFeedGuid: feed_guid, containerUuid: parent?.uuid },
        snapshot: { title: name, subtitle, image: stringifyItemImages(images) },
      }}
      renderButton={button => <BookmarkButtonLarge {...button} onColor={onColor} />}
    />
  );
}
