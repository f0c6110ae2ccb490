export type Side = 'left' | 'right';

interface Drag {
  /** To the right, in points. */
  distance: number;
  /** Whose actions could be seen before the drag. */
  openSide?: Side;
  /** The width of each side's actions; 0 without any. */
  widths: Record<Side, number>;
  /** How far the row has to be dragged. By default it is half the actions' width. */
  threshold?: number;
}

/** The side whose actions stay revealed. A drag across an open row closes it, but doesn't open its other side. */
export function getSideAfterDrag({ distance, openSide, widths, threshold }: Drag): Side | undefined {
  const side = openSide ?? (distance > 0 ? 'left' : 'right');
  const outwards = side === 'left' ? distance : -distance;
  const enough = threshold ?? widths[side] / 2;
  return widths[side] && outwards > (openSide ? -enough : enough) ? side : undefined;
}
