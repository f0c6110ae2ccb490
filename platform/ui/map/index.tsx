import NativeMap, { Callout, Marker } from 'react-native-maps';
import { Text } from '@/platform/ui/text';
import type { MapComponent } from './types';

export const MapView: MapComponent = ({ markers, onCalloutPress, ...map }) => (
  <NativeMap {...map}>
    {markers.map(marker => (
      <Marker key={marker.id} coordinate={marker}>
        <Callout onPress={() => onCalloutPress(marker)}>
          <Text>{marker.title}</Text>
        </Callout>
      </Marker>
    ))}
  </NativeMap>
);
