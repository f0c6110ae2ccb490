import type { Region } from '@/platform/ui/map/types';

interface Point {
  latitude: number;
  longitude: number;
}

/** Room around the outermost points, in degrees. */
const margin = 0.03;

function spanOf(values: number[]) {
  const [least, most] = values.length > 0 ? [Math.min(...values), Math.max(...values)] : [0, 0];
  return { middle: (least + most) / 2, span: most - least + margin };
}

/** The map region that contains all points. */
export function findZoomRegion(points: Point[]): Region {
  const latitudes = spanOf(points.map(({ latitude }) => latitude));
  const longitudes = spanOf(points.map(({ longitude }) => longitude));
  return {
    latitude: latitudes.middle,
    longitude: longitudes.middle,
    latitudeDelta: latitudes.span,
    longitudeDelta: longitudes.span,
  };
}
