export interface Coords {
  /** In degrees. */
  latitude: number;
  longitude: number;
  /** In metres, as are the next two. */
  accuracy?: number | null;
  altitude?: number | null;
  altitudeAccuracy?: number | null;
  /** In degrees from north. */
  heading?: number | null;
  /** In metres a second. */
  speed?: number | null;
}

export interface Position {
  coords: Coords;
  /** When the phone was there, in milliseconds. */
  timestamp: number;
}

export interface PositionOptions {
  enableHighAccuracy: boolean;
  /** Milliseconds to wait at most. */
  timeout: number;
  /** How many milliseconds old a known position may be. */
  maximumAge: number;
}

export type LocationPermission = 'granted' | 'denied' | 'undetermined';

export interface PositionFinder {
  /** Whether the app may know where the phone is; never asks. */
  permission(): Promise<LocationPermission>;
  /** Asks the owner of the phone, unless there is an answer already. */
  askForPermission(): Promise<LocationPermission>;
  /** Calls one of the two, once. */
  current(
    onSuccess: (position: Position) => void,
    onError: (error: unknown) => void,
    options: PositionOptions,
  ): void;
}
