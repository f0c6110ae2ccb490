import { type CSSProperties, type Ref, useId } from 'react';
import { View } from 'react-native';
import { renderShapes } from './renderShapes';
import type { DrawingProps, Shape } from './types';

const elements = {
  group: 'g',
  path: 'path',
  circle: 'circle',
  ellipse: 'ellipse',
  rect: 'rect',
  use: 'use',
  definitions: 'defs',
  linearGradient: 'linearGradient',
  stop: 'stop',
} as const;

const canvasStyle: CSSProperties = { display: 'block', flexShrink: 0 };

const lengthOf = (length: number | string) =>
  typeof length === 'string' && !length.endsWith('%') ? Number(length) : (length as number | `${number}%`);

const mentionsId = (shape: Shape): boolean =>
  'id' in shape || ('shapes' in shape && (shape.shapes as Shape[]).some(mentionsId));

/** A browser knows ids for the whole page, where the same drawing may be rendered twice. */
function withOwnIds<Part extends object>(shape: Part, drawing: string): Part {
  const entries = Object.entries(shape).map(([name, value]) => {
    if (name === 'shapes') return [name, value.map((inner: object) => withOwnIds(inner, drawing))];
    if (name === 'id') return [name, drawing + value];
    if (name === 'href') return [name, value.replace('#', `#${drawing}`)];
    return [name, typeof value === 'string' ? value.replace(/^url\(#/, `$&${drawing}`) : value];
  });
  return Object.fromEntries(entries);
}

/** An animated drawing only re-renders if it gets a ref to its element. */
type Props = DrawingProps & { ref?: Ref<SVGSVGElement> };

function Canvas({ ref, width, height, viewBox, fill, shapes }: Props) {
  const id = useId();
  const own = shapes.some(mentionsId) ? shapes.map(shape => withOwnIds(shape, id)) : shapes;
  return (
    <svg
      ref={ref}
      aria-hidden
      width={width}
      height={height}
      viewBox={viewBox}
      fill={fill}
      style={canvasStyle}
    >
      {renderShapes(own, elements)}
    </svg>
  );
}

export function Drawing({ style, ...canvas }: Props) {
  if (!style) return <Canvas {...canvas} />;
  const box = { width: lengthOf(canvas.width), height: lengthOf(canvas.height) };
  return (
    <View style={[box, style]}>
      <Canvas {...canvas} width="100%" height="100%" />
    </View>
  );
}
