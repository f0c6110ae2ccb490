// Drawings by react-native-svg.
import type { Any, ViewNode } from '@/phones/types';
import { escapeHtml, toColor } from './styles';

const elements: Record<string, string> = {
  RNSVGGroup: 'g',
  RNSVGPath: 'path',
  RNSVGRect: 'rect',
  RNSVGCircle: 'circle',
  RNSVGEllipse: 'ellipse',
  RNSVGLine: 'line',
  RNSVGUse: 'use',
  RNSVGDefs: 'defs',
  RNSVGClipPath: 'clipPath',
  RNSVGMask: 'mask',
  RNSVGSymbol: 'symbol',
  RNSVGLinearGradient: 'linearGradient',
  RNSVGRadialGradient: 'radialGradient',
};

const places = [
  'd',
  'x',
  'y',
  'width',
  'height',
  'cx',
  'cy',
  'r',
  'rx',
  'ry',
  'fx',
  'fy',
  'x1',
  'y1',
  'x2',
  'y2',
];

/** The package gives numbers for these. */
const keywords: Record<string, [attribute: string, values: string[]]> = {
  fillRule: ['fill-rule', ['evenodd', 'nonzero']],
  clipRule: ['clip-rule', ['evenodd', 'nonzero']],
  strokeLinecap: ['stroke-linecap', ['butt', 'round', 'square']],
  strokeLinejoin: ['stroke-linejoin', ['miter', 'round', 'bevel']],
};

const numbers: Record<string, string> = {
  fillOpacity: 'fill-opacity',
  strokeOpacity: 'stroke-opacity',
  strokeWidth: 'stroke-width',
  strokeDasharray: 'stroke-dasharray',
  strokeDashoffset: 'stroke-dashoffset',
  strokeMiterlimit: 'stroke-miterlimit',
};

/** Drawings on one page may use the same names. */
const nameIn = (drawing: number, name: string) => `svg-${drawing}-${name}`;

export function renderSvg({ tag: drawing, props, children }: ViewNode, style: string): string {
  const toPaint = (brush: Any): string => {
    if (brush === null || brush === undefined) return 'none';
    if (typeof brush === 'number') return toColor(brush);
    if (brush.brushRef) return `url(#${nameIn(drawing, brush.brushRef)})`;
    return brush.payload === undefined ? 'currentColor' : toColor(brush.payload);
  };

  function render(node: ViewNode): string {
    const element = elements[node.name];
    if (!element) throw new Error(`Pictures lack the drawing's ${node.name}`);
    const { props } = node;
    const attributes: Record<string, unknown> = {};
    for (const name of places) if (props[name] != null) attributes[name] = props[name];
    // The others are the surrounding group's.
    const own: string[] = props.propList ?? [];
    for (const name of own) {
      if (name === 'fill' || name === 'stroke') attributes[name] = toPaint(props[name]);
      if (keywords[name]) attributes[keywords[name][0]] = keywords[name][1][props[name]];
      if (numbers[name]) attributes[numbers[name]] = props[name];
    }
    if (props.matrix) attributes.transform = `matrix(${props.matrix})`;
    if (props.opacity != null) attributes.opacity = props.opacity;
    if (props.name) attributes.id = nameIn(drawing, props.name);
    if (props.href) attributes.href = `#${nameIn(drawing, props.href)}`;
    if (props.clipPath) attributes['clip-path'] = `url(#${nameIn(drawing, props.clipPath)})`;
    if (props.mask) attributes.mask = `url(#${nameIn(drawing, props.mask)})`;
    // Symbols and uses have no size of their own.
    if (element === 'use') for (const name of ['width', 'height']) delete attributes[name];
    let content = node.children.map(render).join('');
    if (props.gradient) {
      attributes.gradientUnits = props.gradientUnits === 1 ? 'userSpaceOnUse' : 'objectBoundingBox';
      if (props.gradientTransform) attributes.gradientTransform = `matrix(${props.gradientTransform})`;
      const stops: number[] = props.gradient;
      for (let at = 0; at < stops.length; at += 2)
        content += `<stop offset="${stops[at]}" stop-color="${toColor(stops[at + 1])}"/>`;
    }
    const written = Object.entries(attributes).map(([name, value]) => ` ${name}="${escapeHtml(value)}"`);
    return `<${element}${written.join('')}>${content}</${element}>`;
  }

  const { minX = 0, minY = 0, vbWidth, vbHeight, align = 'xMidYMid', meetOrSlice = 0 } = props;
  const box = vbWidth ? ` viewBox="${minX} ${minY} ${vbWidth} ${vbHeight}"` : '';
  const ratio = meetOrSlice === 2 ? 'none' : `${align} ${meetOrSlice === 1 ? 'slice' : 'meet'}`;
  const color = toColor(props.tintColor ?? props.color ?? 0xff000000);
  return `<svg style="${style};color:${color}"${box} preserveAspectRatio="${ratio}">${children.map(render).join('')}</svg>`;
}
