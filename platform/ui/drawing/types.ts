import type { StyleProp, ViewStyle } from 'react-native';

/** How a shape is painted, in SVG's own names and values. Shapes inside a group inherit what they don't name. */
interface Paint {
  /** Known inside its drawing only: `url(#id)` paints with it, `href: '#id'` renders it again. */
  id?: string;
  fill?: string;
  fillOpacity?: number;
  fillRule?: 'nonzero' | 'evenodd';
  stroke?: string;
  strokeWidth?: number;
  strokeLinecap?: 'butt' | 'round' | 'square';
  strokeLinejoin?: 'miter' | 'round' | 'bevel';
  strokeDasharray?: string;
  opacity?: number;
  transform?: string;
}

interface Stop {
  type: 'stop';
  offset: string;
  stopColor: string;
  stopOpacity?: number;
}

export type Shape =
  | (Paint & { type: 'group'; shapes: Shape[] })
  | (Paint & { type: 'path'; d: string })
  | (Paint & { type: 'circle'; cx: number; cy: number; r: number })
  | (Paint & { type: 'ellipse'; cx: number; cy: number; rx: number; ry: number })
  | (Paint & { type: 'rect'; x?: number; y?: number; width: number; height: number; rx?: number })
  | (Paint & { type: 'use'; href: string })
  | { type: 'definitions'; shapes: Shape[] }
  | {
      type: 'linearGradient';
      id: string;
      x1?: string;
      y1?: string;
      x2?: string;
      y2?: string;
      shapes: Stop[];
    };

/** The props of a vector drawing. Screen readers skip it, so its caller provides the label. */
export interface DrawingProps {
  /** Points, as a number or a text, or a share of the room there is ("100%"). */
  width: number | string;
  height: number | string;
  viewBox?: string;
  /** The color of all shapes that name none. */
  fill?: string;
  style?: StyleProp<ViewStyle>;
  /** In painting order. */
  shapes: Shape[];
}
