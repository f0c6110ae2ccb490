// A view's looks as CSS.
import type { Any, Os, ViewNode } from '@/phones/types';

type Props = ViewNode['props'];

export const escapeHtml = (text: unknown) =>
  String(text).replace(/[&<>"]/g, character => `&#${character.charCodeAt(0)};`);

/** From React Native's numbers, with the alpha channel first. */
export function toColor(value: Any): string {
  if (typeof value !== 'number') return 'transparent';
  const [red, green, blue, alpha] = [16, 8, 0, 24].map(bits => (value >>> bits) & 255);
  return `rgb(${red} ${green} ${blue} / ${(alpha! / 255).toFixed(3)})`;
}

const toLength = (value: Any) => (typeof value === 'number' ? `${value}px` : value);

const edges = ['Top', 'Right', 'Bottom', 'Left'] as const;

/** What React Native calls the edge in languages that are written from left to right. */
const logicalEdges = { Top: 'BlockStart', Right: 'End', Bottom: 'BlockEnd', Left: 'Start' };

/** From the top clockwise, such as `paddingTop`, or its shorthand. */
export const readEdges = (props: Props, name: 'padding' | 'border', suffix = ''): number[] =>
  edges.map(edge => {
    const axis = edge === 'Top' || edge === 'Bottom' ? 'Vertical' : 'Horizontal';
    const names = [edge, logicalEdges[edge], axis, ''].map(part => `${name}${part}${suffix}`);
    return names.map(it => props[it]).find(value => typeof value === 'number') ?? 0;
  });

const corners = {
  TopLeft: 'TopStart',
  TopRight: 'TopEnd',
  BottomRight: 'BottomEnd',
  BottomLeft: 'BottomStart',
};

const readRadius = (props: Props) =>
  Object.entries(corners)
    .map(([corner, logical]) =>
      toLength(props[`border${corner}Radius`] ?? props[`border${logical}Radius`] ?? props.borderRadius ?? 0),
    )
    .join(' ');

/** Such as `[{ translateX: 3 }, { scale: 2 }]`. */
const readTransform = (steps: Any) =>
  (Array.isArray(steps) ? steps : [])
    .flatMap(step => Object.entries<Any>(step))
    .map(([name, value]) => {
      if (name === 'matrix') return `${value.length === 16 ? 'matrix3d' : 'matrix'}(${value})`;
      if (name === 'perspective' || name.startsWith('translate'))
        return `${name}(${[value].flat().map(toLength)})`;
      return `${name}(${typeof value === 'number' && !name.startsWith('scale') ? `${value}rad` : value})`;
    })
    .join(' ');

function readShadow(props: Props, os: Os): string[] {
  if (Array.isArray(props.boxShadow)) {
    const shadows = props.boxShadow.map(
      ({ offsetX, offsetY, blurRadius = 0, spreadDistance = 0, color, inset }: Any) =>
        `${inset ? 'inset ' : ''}${offsetX}px ${offsetY}px ${blurRadius}px ${spreadDistance}px ${toColor(color)}`,
    );
    return [`box-shadow:${shadows}`];
  }
  if (os === 'android') {
    // A view without a ground has no shadow.
    return props.elevation && props.backgroundColor
      ? [`box-shadow:0 ${props.elevation / 2}px ${props.elevation}px rgb(0 0 0 / 0.25)`]
      : [];
  }
  if (!props.shadowOpacity) return [];
  const { width = 0, height = 0 } = props.shadowOffset ?? {};
  const color = toColor(props.shadowColor ?? 0xff000000).replace(
    /[\d.]+\)$/,
    alpha => `${Number.parseFloat(alpha) * props.shadowOpacity})`,
  );
  const shadow = `${width}px ${height}px ${(props.shadowRadius ?? 3) * 2}px ${color}`;
  // Without a ground, iOS gives the shadow to what is in the view.
  return [props.backgroundColor ? `box-shadow:${shadow}` : `filter:drop-shadow(${shadow})`];
}

export function toCss(props: Props, os: Os): string {
  const widths = readEdges(props, 'border', 'Width');
  const styles = [
    `border-radius:${readRadius(props)}`,
    ...edges.flatMap((edge, place) => {
      const color = props[`border${edge}Color`] ?? props.borderColor ?? 0xff000000;
      return widths[place]
        ? `border-${edge.toLowerCase()}:${widths[place]}px ${props.borderStyle ?? 'solid'} ${toColor(color)}`
        : [];
    }),
    ...readShadow(props, os),
  ];
  const transform = readTransform(props.transform);
  if (transform) styles.push(`transform:${transform}`);
  if (props.backgroundColor) styles.push(`background:${toColor(props.backgroundColor)}`);
  if (typeof props.opacity === 'number') styles.push(`opacity:${props.opacity}`);
  if (props.zIndex) styles.push(`z-index:${props.zIndex}`);
  if (props.overflow === 'hidden' || props.overflow === 'scroll') styles.push('overflow:hidden');
  return styles.join(';');
}
