// Web implementation of the map view; the map library is lazy-loaded with the first map.
import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import type { BrowserMap } from './browserMap';
import type { MapComponent } from './types';

const fillStyle: CSSProperties = { position: 'absolute', inset: 0 };

export const MapView: MapComponent = ({
  region,
  showsUserLocation = false,
  customMapStyle,
  markers,
  onCalloutPress,
  style,
}) => {
  const ground = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<BrowserMap>();

  useEffect(() => {
    let created: BrowserMap | undefined;
    let isShown = true;
    import('./browserMap').then(
      ({ mountMap }) => {
        if (!isShown) return;
        created = mountMap(ground.current!);
        setMap(created);
      },
      error => console.warn("The map library couldn't be loaded", error),
    );
    return () => {
      isShown = false;
      created?.remove();
    };
  }, []);

  const press = useEffectEvent(onCalloutPress);
  useEffect(() => region && map?.show(region), [map, region]);
  useEffect(() => map?.paint(customMapStyle), [map, customMapStyle]);
  useEffect(() => map?.mark(markers, marker => press(marker)), [map, markers]);
  useEffect(() => (showsUserLocation ? map?.showUser() : undefined), [map, showsUserLocation]);

  return (
    <View style={style}>
      <div ref={ground} style={fillStyle} />
    </View>
  );
};
