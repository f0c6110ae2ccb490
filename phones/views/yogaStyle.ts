// Gives a view's style to the layout engine.
import type { Node, Yoga } from 'yoga-layout/load';
import type { Any } from '@/phones/types';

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

/** A call of one of the node's setters. */
type Call = [setter: string, ...values: unknown[]];

/** By a view's properties, which stay the same object while the view doesn't change. */
const known = new WeakMap<Props, Call[]>();

export function applyStyle(yoga: Yoga, node: Node, props: Props): void {
  const calls = known.get(props) ?? readStyle(yoga, props);
  known.set(props, calls);
  for (const [setter, ...values] of calls) (node as Any)[setter](...values);
}

function readStyle(yoga: Yoga, props: Props): Call[] {
  const calls: Call[] = [];
  const add = (setter: string, ...values: unknown[]) => {
    if (values.at(-1) != null) calls.push([setter, ...values]);
  };
  for (const [name, setter] of Object.entries(sizes)) add(setter, props[name]);
  for (const [name, [setter, group]] of Object.entries(keywords)) {
    if (typeof props[name] === 'string') add(setter, constant(yoga, group, props[name]));
  }
  if (props.aspectRatio != null) add('setAspectRatio', readRatio(props.aspectRatio));
  if (props.flexWrap) {
    const wrap = props.flexWrap === 'nowrap' ? yoga.WRAP_NO_WRAP : constant(yoga, 'WRAP', props.flexWrap);
    add('setFlexWrap', wrap);
  }
  for (const edge of edges) {
    const id = constant(yoga, 'EDGE', edge);
    const suffix = edge === 'All' ? '' : edge;
    add('setMargin', id, props[`margin${suffix}`]);
    add('setPadding', id, props[`padding${suffix}`]);
    add('setBorder', id, props[`border${suffix}Width`]);
    add('setPosition', id, props[places[edge] ?? edge.toLowerCase()]);
  }
  add('setGap', yoga.GUTTER_ALL, props.gap);
  add('setGap', yoga.GUTTER_ROW, props.rowGap);
  add('setGap', yoga.GUTTER_COLUMN, props.columnGap);
  return calls;
}

/** Such as 1.5 or "16 / 9". */
function readRatio(ratio: number | string): number {
  const [width, height = 1] = String(ratio).split('/').map(Number);
  return width! / height;
}
