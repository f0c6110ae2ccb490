import Svg, { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop, Use } from 'react-native-svg';
import { renderShapes } from './renderShapes';
import type { DrawingProps } from './types';

const elements = {
  group: G,
  path: Path,
  circle: Circle,
  ellipse: Ellipse,
  rect: Rect,
  use: Use,
  definitions: Defs,
  linearGradient: LinearGradient,
  stop: Stop,
};

export const Drawing = ({ shapes, ...canvas }: DrawingProps) => (
  <Svg {...canvas}>{renderShapes(shapes, elements)}</Svg>
);
