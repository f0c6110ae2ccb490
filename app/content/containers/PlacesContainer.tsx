// Screen for a container of places, sorted by distance when the location is available.
import { useMemo } from 'react';
import { useAppSelector } from '@/app/core/store/hooks';
import type { Settings } from '@/app/design/church/settings';
import { type FetchPage, usualPageLength } from '@/app/lists/rowsLoader';
import { useContainerRows } from '@/app/lists/useContainerRows';
import type { ContainerProps } from '@/app/navigation/containerProps';
import type { ShownContainer } from '@/app/navigation/tabs';
import { locationService } from '@/app/services/device/locationService';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { position } from '@/platform/position';
import type { Position } from '@/platform/position/types';
import { ContainerRows } from './ContainerRows';
import { DefaultFetch } from './fetch/DefaultFetch';
import { PlacesFetch } from './fetch/PlacesFetch';
import { useReadingPlace } from './useReadingPlace';
import { type SearchProps, withContainerSearch } from './withContainerSearch';

/** Nothing when the phone may not tell, or doesn't know. */
async function findPosition(): Promise<Position | undefined> {
  try {
    if ((await position.askForPermission()) !== 'granted') return undefined;
    return await new Promise((resolve, reject) => locationService.getCurrentPosition(resolve, reject));
  } catch (error) {
    console.warn("The places aren't sorted by distance, since the phone's position is unknown", error);
    return undefined;
  }
}

function placesPages(uuid: string, settings: Settings, campus: string): FetchPage<ShownContainer> {
  const uom = settings.get('places.uom') as string;
  let found: Promise<Position | undefined> | undefined;
  return async page => {
    found ??= findPosition();
    const currentPosition = await found;
    if (!currentPosition) {
      return DefaultFetch(uuid, { ...page, limit: Math.max(page.limit, usualPageLength) }, { campus });
    }
    const section_size = (page.lastKey ?? 0) + page.limit;
    const data = await PlacesFetch(uuid, { section_size, uom, currentPosition });
    const isAll = data.filter(({ tidbit }) => tidbit).length < section_size;
    return { data, lastPosition: isAll ? null : section_size };
  };
}

function PlacesList(container: ContainerProps & SearchProps) {
  const { uuid, settings } = container;
  const campus = useAppSelector(getSelectedCampusUuid);
  const place = useReadingPlace(uuid);
  const fetchPage = useMemo(() => placesPages(uuid, settings, campus), [uuid, settings, campus]);
  const loaded = useContainerRows(fetchPage, {
    page: settings.get('listview.section.size') as number,
    first: place.former?.length,
  });
  return <ContainerRows {...container} loaded={loaded} place={place} />;
}

export const PlacesContainer = withContainerSearch(PlacesList);
