// Gives a view's style to the layout engine.
import type { Node, Yoga } from 'yoga-layout/load';
import type { Any } from '../types';

type Props = Record<string, Any>;

/** Such as "flex-start" for `FLEX_START`. */
const constant = (yoga: Yoga, group: string, value: string): Any =>
  (yoga as Any)[`${group}_${value.replaceAll('-', '_').toUpperCase()}`];

const sizes = {
  width: 'setWidth',
  height: 'setHeight',
  minWidth: 'setMinWidth',
  minHeight: 'setMinHeight',
  maxWidth: 'setMaxWidth',
  maxHeight: 'setMaxHeight',
  flexBasis: 'setFlexBasis',
  flex: 'setFlex',
  flexGrow: 'setFlexGrow',
  flexShrink: 'setFlexShrink',
} as const;

const keywords = {
  flexDirection: ['setFlexDirection', 'FLEX_DIRECTION'],
  justifyContent: ['setJustifyContent', 'JUSTIFY'],
  alignItems: ['setAlignItems', 'ALIGN'],
  alignSelf: ['setAlignSelf', 'ALIGN'],
  alignContent: ['setAlignContent', 'ALIGN'],
  position: ['setPositionType', 'POSITION_TYPE'],
  display: ['setDisplay', 'DISPLAY'],
  overflow: ['setOverflow', 'OVERFLOW'],
} as const;

const edges = ['All', 'Left', 'Right', 'Top', 'Bottom', 'Horizontal', 'Vertical', 'Start', 'End'];

/** Where an edge's name isn't its place in lower case. `horizontal` makes Android's scroll views horizontal. */
const places: Record<string, string> = { All: 'inset', Horizontal: 'insetInline', Vertical: 'insetBlock' };

export function applyStyle(yoga: Yoga, node: Node, props: Props): void {
  for (const [name, setter] of Object.entries(sizes)) {
    if (props[name] != null) (node as Any)[setter](props[name]);
  }
  for (const [name, [setter, group]] of Object.entries(keywords)) {
    const value = typeof props[name] === 'string' && constant(yoga, group, props[name]);
    if (typeof value === 'number') (node as Any)[setter](value);
  }
  if (props.aspectRatio != null) node.setAspectRatio(readRatio(props.aspectRatio));
  if (props.flexWrap) {
    node.setFlexWrap(
      props.flexWrap === 'nowrap' ? yoga.WRAP_NO_WRAP : constant(yoga, 'WRAP', props.flexWrap),
    );
  }
  for (const edge of edges) {
    const id = constant(yoga, 'EDGE', edge);
    const suffix = edge === 'All' ? '' : edge;
    const [margin, padding] = [props[`margin${suffix}`], props[`padding${suffix}`]];
    if (margin != null) node.setMargin(id, margin);
    if (padding != null) node.setPadding(id, padding);
    const border = props[`border${suffix}Width`];
    if (border != null) node.setBorder(id, border);
    const place = props[places[edge] ?? edge.toLowerCase()];
    if (place != null) node.setPosition(id, place);
  }
  if (props.gap != null) node.setGap(yoga.GUTTER_ALL, props.gap);
  if (props.rowGap != null) node.setGap(yoga.GUTTER_ROW, props.rowGap);
  if (props.columnGap != null) node.setGap(yoga.GUTTER_COLUMN, props.columnGap);
}

/** Such as 1.5 or "16 / 9". */
function readRatio(ratio: number | string): number {
  const [width, height = 1] = String(ratio).split('/').map(Number);
  return width! / height;
}
