import { PlatformDao } from '@/app/storage/sqlite/PlatformDao';
import type { Value } from '@/platform/sqlite/types';
import { type Place, readableRows } from './rows';

interface Coordinates {
  latitude: number;
  longitude: number;
}

export interface NearestOptions {
  section_size: number;
  currentPosition?: { coords: Coordinates };
  /** "mi" or "km". */
  uom?: string;
}

export interface Region extends Coordinates {
  latitudeDelta: number;
  longitudeDelta: number;
}

interface Way {
  lat1: number;
  long1: number;
  lat2: number;
  long2: number;
  uom?: string;
}

type Located = Place & Coordinates;

/** Damaged files have words where a number should be. */
const isLocated = `typeof(place.latitude) IN ('real', 'integer') AND typeof(place.longitude) IN ('real', 'integer')`;

const milesPerDegree = 69.09;
const kilometresPerMile = 1.609344;
const inRadians = (degrees: number) => (degrees * Math.PI) / 180;

export class PlaceDao extends PlatformDao {
  /** The nearest first; by name while nobody knows where the phone is. */
  async getNearestPlaces(parent: string, { section_size, currentPosition, uom = 'mi' }: NearestOptions) {
    // SQLite may lack the functions for distances, so these are compared here.
    const limit = currentPosition ? -1 : section_size;
    const which = `${isLocated} ORDER BY item.name COLLATE NOCASE LIMIT ?`;
    const places = await this.select<Located>('place.latitude, place.longitude,', which, parent, limit);
    if (!places || !currentPosition) return places;

    const { latitude: lat1, longitude: long1 } = currentPosition.coords;
    return places
      .map(place => {
        const way = { lat1, long1, lat2: place.latitude, long2: place.longitude, uom };
        return { place, distance: PlaceDao.distance(way) };
      })
      .sort((a, b) => a.distance - b.distance)
      .slice(0, section_size)
      .map(({ place, distance }) => ({ ...place, tidbit: `${distance.toFixed(2)} ${uom}` }));
  }

  getPlacesWithoutGeo(parent: string) {
    return this.select<Place>('', `NOT (${isLocated})`, parent);
  }

  getPlacesInRegion(parent: string, { latitude, longitude, latitudeDelta, longitudeDelta }: Region) {
    return this.select<Located>(
      'place.latitude, place.longitude,',
      `${isLocated} AND place.latitude > ? AND place.latitude < ? AND place.longitude > ? AND place.longitude < ?`,
      ...[parent, latitude - latitudeDelta / 2, latitude + latitudeDelta / 2],
      ...[longitude - longitudeDelta / 2, longitude + longitudeDelta / 2],
    );
  }

  /** In miles, or in kilometres when `uom` is "km". */
  static distance({ lat1, long1, lat2, long2, uom }: Way): number {
    if (lat1 === lat2 && long1 === long2) return 0;
    const [from, to, between] = [lat1, lat2, long1 - long2].map(inRadians) as [number, number, number];
    const cosine = Math.sin(from) * Math.sin(to) + Math.cos(from) * Math.cos(to) * Math.cos(between);
    // Rounding takes it over the edge for points that are very close, or opposite.
    const angle = Math.acos(Math.max(-1, Math.min(1, cosine)));
    const miles = ((angle * 180) / Math.PI) * milesPerDegree;
    return uom === 'km' ? miles * kilometresPerMile : miles;
  }

  private async select<Found extends Place>(columns: string, which: string, ...params: Value[]) {
    const result = await this.executeSQL(
      `SELECT ${columns} item.uuid, item.name, item.icon, item.template, item.images, item.subtitle, 'item' AS type
        FROM places place LEFT JOIN items item ON item.uuid = place.uuid
        WHERE place.parent = ? AND ${which}`,
      params,
    );
    return readableRows<Found>('places', result);
  }
}
