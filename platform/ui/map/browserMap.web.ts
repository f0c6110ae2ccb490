// Renders a map in the browser. Tiles come from EXPO_PUBLIC_MAP_TILES, such as
// "https://tiles.example/{z}/{x}/{y}.png"; without it, markers are shown on a plain background.
import {
  circleMarker,
  control,
  map as createMap,
  marker as createMarker,
  divIcon,
  type LatLngBoundsExpression,
  layerGroup,
  tileLayer,
} from 'leaflet';
import 'leaflet/dist/leaflet.css';
import './map.css';
import { position } from '@/platform/position';
import type { MapStyleRule, Marker, Region } from './types';

export type BrowserMap = ReturnType<typeof mountMap>;

const pin = divIcon({
  className: 'map-pin',
  iconSize: [44, 44],
  iconAnchor: [22, 40],
  popupAnchor: [0, -34],
});

const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): LatLngBoundsExpression => [
  [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
  [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
];

/** An element and no text: the library would read markup in a name. */
function calloutOf(marker: Marker, onPress: (marker: Marker) => void) {
  const callout = document.createElement('button');
  callout.className = 'map-callout';
  callout.textContent = marker.title;
  callout.onclick = () => onPress(marker);
  return callout;
}

function explainPlainGround() {
  const notice = document.createElement('p');
  notice.className = 'map-notice';
  notice.textContent = 'Only places are shown: no map service is set.';
  return notice;
}

export function mountMap(ground: HTMLElement) {
  const map = createMap(ground, { attributionControl: false, zoomControl: false, zoomSnap: 0.25 }).fitWorld();
  // On a plain ground nothing else tells how far apart the markers are.
  control.scale().addTo(map);
  const tiles = process.env.EXPO_PUBLIC_MAP_TILES;
  if (tiles) tileLayer(tiles).addTo(map);
  else ground.append(explainPlainGround());
  const marks = layerGroup().addTo(map);

  return {
    remove: () => {
      map.remove();
    },
    show: (region: Region) => {
      map.fitBounds(boundsOf(region), { animate: false });
    },
    /**
     * The plain background takes the style's color for all features. Without a style it follows the device's
     * theme.
     */
    paint(style?: MapStyleRule[]) {
      const rule = style?.find(({ featureType, elementType }) => !featureType && elementType === 'geometry');
      ground.style.backgroundColor = rule?.stylers[0]?.color ?? '';
      ground.style.colorScheme = style && !rule ? 'light' : '';
    },
    mark(markers: Marker[], onCalloutPress: (marker: Marker) => void) {
      marks.clearLayers();
      for (const marker of markers) {
        createMarker([marker.latitude, marker.longitude], {
          icon: pin,
          title: marker.title,
          riseOnHover: true,
        })
          .bindPopup(() => calloutOf(marker, onCalloutPress), { closeButton: false })
          .addTo(marks);
      }
    },
    /** Asks for no permission. Gives a function that takes the user off the map. */
    showUser() {
      const user = layerGroup().addTo(map);
      const show = ({ coords }: { coords: { latitude: number; longitude: number } }) =>
        circleMarker([coords.latitude, coords.longitude], { className: 'map-user', radius: 8 }).addTo(user);
      const fail = (error: unknown) => console.warn("The map doesn't show where the phone is", error);
      position.permission().then(permission => {
        if (permission !== 'granted') return;
        position.current(show, fail, { enableHighAccuracy: false, timeout: 20_000, maximumAge: 10_000 });
      }, fail);
      return () => {
        user.remove();
      };
    },
  };
}
