// Fetches a container's places: those without a position first, then by distance.
import { type NearestOptions, PlaceDao } from '@/app/storage/content/PlaceDao';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import type { Place } from '@/app/storage/content/rows';

/** Rejects when the places can't be read. */
export async function PlacesFetch(containerUuid: string, placesParams: NearestOptions): Promise<Place[]> {
  const dao = new PlaceDao();
  const places = await Promise.all([
    dao.getPlacesWithoutGeo(containerUuid),
    dao.getNearestPlaces(containerUuid, placesParams),
  ]);
  return places.flatMap(readOrThrow);
}
