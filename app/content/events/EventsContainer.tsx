// The screen of a container of events.
import { useCallback } from 'react';
import { shareContent } from '@/app/content/actions/shareContent';
import { useReadingPlace } from '@/app/content/containers/useReadingPlace';
import type { ContentItem } from '@/app/content/item/contentItem';
import { fetchItemIfNeeded } from '@/app/content/item/itemActions';
import { getItems } from '@/app/content/item/itemsSlice';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getImageUrl, shouldShowTopImage } from '@/app/lists/pictures';
import { ItemType } from '@/app/media/kinds';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { EventsScreen } from './EventsScreen';
import { useEvents } from './useEvents';

/** Leaves out the user's notes: they are private, and the card doesn't show that they would go along. */
function shareEvent({ uuid, properties }: ContentItem) {
  const shared = properties?.filter(({ type }) => type !== ItemType.USER_NOTE);
  if (uuid && shared) shareContent({ item: uuid, uuids: shared.map(property => property.uuid) });
}

export function EventsContainer(container: ContainerProps) {
  const { uuid, template, images, settings, open } = container;
  const dispatch = useAppDispatch();
  const events = useEvents(container);
  const items = useAppSelector(getItems);
  const place = useReadingPlace(uuid);
  const fetchItem = useCallback((item: string) => dispatch(fetchItemIfNeeded(item)), [dispatch]);
  return (
    <EventsScreen
      {...events}
      items={items}
      fetchItemIfNeeded={fetchItem}
      headerImage={shouldShowTopImage({ images, template }) ? getImageUrl(images) : null}
      template={template}
      settings={settings}
      onRowPress={row => open(row)}
      onPressShare={shareEvent}
      startRow={place.former?.row}
      onFirstRowChange={row => place.note([row], 0)}
    />
  );
}
