import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** The middle of what a map shows, and how many degrees of it. */
export interface Region {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface Marker {
  id: string;
  latitude: number;
  longitude: number;
  /** Its callout shows this unchanged. */
  title: string;
}

/** One rule of a style in the map platform's own form. */
export interface MapStyleRule {
  /** All features when absent. */
  featureType?: string;
  elementType: string;
  stylers: { color: string }[];
}

export interface MapProps {
  /** The map's own region when absent. */
  region?: Region;
  showsUserLocation?: boolean;
  /** Only Android's map takes it. */
  customMapStyle?: MapStyleRule[];
  markers: Marker[];
  /** A press on a marker's callout. */
  onCalloutPress(marker: Marker): void;
  style?: StyleProp<ViewStyle>;
}

export type MapComponent = ComponentType<MapProps>;
