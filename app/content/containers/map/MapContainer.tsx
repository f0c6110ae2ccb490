// The screen that shows a container's places on a map.
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useTheme } from '@/app/design/theme/useTheme';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { PlaceDao } from '@/app/storage/content/PlaceDao';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import { DeviceUtil } from '@/platform/device';
import { MapView } from '@/platform/ui/map';
import type { Marker } from '@/platform/ui/map/types';
import { darkMapStyles } from './darkMapStyles';
import { findZoomRegion } from './findZoomRegion';

const world = { latitude: 0, longitude: 0, latitudeDelta: 180, longitudeDelta: 360 };
const lightMapStyles: typeof darkMapStyles = [];

async function readMarkers(container: string): Promise<Marker[]> {
  const places = readOrThrow(await new PlaceDao().getPlacesInRegion(container, world));
  return places.map(({ uuid, name, latitude, longitude }) => ({
    id: uuid,
    title: name ?? '',
    latitude,
    longitude,
  }));
}

export function MapContainer({ uuid, open }: Pick<ContainerProps, 'uuid' | 'open'>) {
  const { isDarkMode } = useTheme();
  const [markers, setMarkers] = useState<Marker[]>();
  useEffect(() => {
    readMarkers(uuid).then(setMarkers, error => console.error('The map stays empty', error));
  }, [uuid]);
  const hasOwnStyle = DeviceUtil.os === 'android' && featureFlags.DARK_MODE();
  return (
    <MapView
      style={styles.map}
      region={markers && findZoomRegion(markers)}
      showsUserLocation
      customMapStyle={hasOwnStyle ? (isDarkMode ? darkMapStyles : lightMapStyles) : undefined}
      markers={markers ?? []}
      onCalloutPress={({ id, title }) => open({ source: 'map', type: 'item', name: title, uuid: id })}
    />
  );
}

const styles = StyleSheet.create({ map: { flex: 1 } });
