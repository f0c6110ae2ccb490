// The sheet that every picture is drawn on. Its short side is 1000 units, x counts from the middle and y from the
// top, so that a scene keeps its sizes in every proportion and only has to move its parts.

export type Stop = string | [colour: string, at: number] | [colour: string, at: number, opacity: number];
export interface Point {
  x: number;
  y: number;
}

export interface Face {
  family: 'Archivo' | 'Fraunces';
  weight: number;
  /** Width of the letters in percent, 62 to 125 */
  stretch?: number;
  italic?: boolean;
  /** Extra space between letters, in em */
  spacing?: number;
}

/** What a text measures when its size is 1. */
export interface TextSize {
  width: number;
  /** How far its ink reaches above and below the baseline */
  above: number;
  below: number;
  /** Where its ink begins and ends */
  start: number;
  end: number;
}

export type Measure = (text: string, face: Face) => TextSize;
export type Drawing = (sheet: Sheet) => void;

export class Sheet {
  readonly width: number;
  readonly height: number;
  readonly left: number;
  readonly right: number;
  /** Width by height: 1 is a square */
  readonly proportion: number;
  private parts: string[] = [];
  private ids = 0;

  constructor(
    pixelWidth: number,
    pixelHeight: number,
    readonly measure: Measure,
  ) {
    const unit = Math.min(pixelWidth, pixelHeight) / 1000;
    this.width = pixelWidth / unit;
    this.height = pixelHeight / unit;
    this.left = -this.width / 2;
    this.right = this.width / 2;
    this.proportion = pixelWidth / pixelHeight;
  }

  /** A wide header: a poster sets its words beside the shape there, else above it. */
  get isWide(): boolean {
    return this.proportion > 1.5;
  }

  /** Whether there is room beside the subject. */
  get hasSides(): boolean {
    return this.proportion > 1.2;
  }

  /** A value for the square, another for the wide header, and what lies between for the proportions between. */
  between(square: number, wide: number): number {
    const share = Math.min(1, Math.max(0, (this.proportion - 1) / (16 / 9 - 1)));
    return square + (wide - square) * share;
  }

  draw(...markup: string[]): void {
    this.parts.push(...markup);
  }

  /** Collects what `draw` puts on the sheet as one piece of markup, to be grouped, clipped or mirrored. */
  collect(draw: () => void): string {
    const before = this.parts;
    this.parts = [];
    draw();
    const markup = this.parts.join('');
    this.parts = before;
    return markup;
  }

  /** Defines a gradient, filter, clip or mask and returns how to refer to it. */
  define(element: string, attributes: string, content: string): string {
    const id = `d${this.ids++}`;
    this.parts.push(`<${element} id="${id}" ${attributes}>${content}</${element}>`);
    return `url(#${id})`;
  }

  /** A gradient from one point to another, in the sheet's units. */
  ramp(from: Point, to: Point, stops: Stop[]): string {
    const line = `x1="${from.x}" y1="${from.y}" x2="${to.x}" y2="${to.y}"`;
    return this.define('linearGradient', `gradientUnits="userSpaceOnUse" ${line}`, stopsOf(stops));
  }

  down(top: number, bottom: number, stops: Stop[]): string {
    return this.ramp({ x: 0, y: top }, { x: 0, y: bottom }, stops);
  }

  glow(centre: Point, radius: number, stops: Stop[]): string {
    const circle = `cx="${centre.x}" cy="${centre.y}" r="${radius}"`;
    return this.define('radialGradient', `gradientUnits="userSpaceOnUse" ${circle}`, stopsOf(stops));
  }

  filter(content: string): string {
    const area = `x="${this.left}" y="0" width="${this.width}" height="${this.height}"`;
    return this.define(
      'filter',
      `filterUnits="userSpaceOnUse" ${area} color-interpolation-filters="sRGB"`,
      content,
    );
  }

  /** Fills the whole sheet. */
  wash(fill: string, attributes = ''): void {
    this.draw(rectangle(this.left, 0, this.width, this.height, fill, attributes));
  }

  toSvg(pixelWidth: number, pixelHeight: number): string {
    const box = `${this.left} 0 ${this.width} ${this.height}`;
    return `<svg xmlns="http://www.w3.org/2000/svg" width="${pixelWidth}" height="${pixelHeight}" viewBox="${box}">${this.parts.join('')}</svg>`;
  }
}

function stopsOf(stops: Stop[]): string {
  return stops
    .map((stop, index) => {
      const [colour, at, opacity] = typeof stop === 'string' ? [stop, index / (stops.length - 1)] : stop;
      return `<stop offset="${at}" stop-color="${colour}" stop-opacity="${opacity ?? 1}"/>`;
    })
    .join('');
}

const short = (value: number) => Math.round(value * 10) / 10;

export function rectangle(
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  attributes = '',
): string {
  return `<rect x="${short(x)}" y="${short(y)}" width="${short(width)}" height="${short(height)}" fill="${fill}" ${attributes}/>`;
}

export function circle(x: number, y: number, radius: number, fill: string, attributes = ''): string {
  return `<circle cx="${short(x)}" cy="${short(y)}" r="${short(radius)}" fill="${fill}" ${attributes}/>`;
}

export function shape(points: Point[], fill: string, attributes = ''): string {
  return `<polygon points="${points.map(({ x, y }) => `${short(x)},${short(y)}`).join(' ')}" fill="${fill}" ${attributes}/>`;
}

export function line(points: Point[], stroke: string, width: number, attributes = ''): string {
  const path = points.map(({ x, y }) => `${short(x)},${short(y)}`).join(' ');
  return `<polyline points="${path}" fill="none" stroke="${stroke}" stroke-width="${width}" ${attributes}/>`;
}

export function path(d: string, fill: string, attributes = ''): string {
  return `<path d="${d}" fill="${fill}" ${attributes}/>`;
}

export function group(attributes: string, ...content: string[]): string {
  return `<g ${attributes}>${content.join('')}</g>`;
}
