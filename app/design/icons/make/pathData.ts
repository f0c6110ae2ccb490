// Scales SVG path data to another view box, rounded to integers.

type Point = [x: number, y: number];
type Arc = [radiusX: number, radiusY: number, turn: number, isLong: number, isClockwise: number];

/** One stroke of the pen. `points` are absolute and end where the pen ends. */
interface Stroke {
  command: string;
  arc?: Arc;
  points: Point[];
}

const numbersOf: Record<string, number> = { M: 2, L: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, T: 2, A: 7, Z: 0 };

function* strokesOf(path: string): Generator<Stroke> {
  let [x, y]: Point = [0, 0];
  let start: Point = [0, 0];
  for (const [, letter = '', text = ''] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    const command = letter.toUpperCase();
    const numbers = (text.match(/-?(\d*\.\d+|\d+)/g) ?? []).map(Number);
    const size = numbersOf[command];
    if (size === undefined || numbers.length % (size || Number.POSITIVE_INFINITY)) {
      throw new Error(`Unreadable path data: ${letter}${text}`);
    }
    if (!size) {
      [x, y] = start;
      yield { command, points: [] };
      continue;
    }
    const [fromX, fromY] = letter === command ? [() => 0, () => 0] : [() => x, () => y];
    for (let first = 0; first < numbers.length; first += size) {
      const own = numbers.slice(first, first + size);
      const arc = command === 'A' ? (own.splice(0, 5) as Arc) : undefined;
      const points: Point[] = [];
      if (command === 'H') points.push([own[0]! + fromX(), y]);
      else if (command === 'V') points.push([x, own[0]! + fromY()]);
      else for (let i = 0; i < own.length; i += 2) points.push([own[i]! + fromX(), own[i + 1]! + fromY()]);
      const isMove = command === 'M' && first === 0;
      yield { command: size > 2 || isMove || command === 'T' ? command : 'L', arc, points };
      [x, y] = points[points.length - 1]!;
      if (isMove) start = [x, y];
    }
  }
}

/** Half circles and more bulge visibly when their ends are rounded, so they are drawn in shorter arcs. */
function shortArcs([fromX, fromY]: Point, stroke: Stroke): Stroke[] {
  const [radius, radiusY, , isLong, isClockwise] = stroke.arc!;
  const [toX, toY] = stroke.points[0]!;
  const [across, down] = [toX - fromX, toY - fromY];
  const width = Math.hypot(across, down);
  if (radius !== radiusY || !width || (!isLong && width < radius * 1.5)) return [stroke];
  const toCentre = Math.sqrt(Math.max(0, radius ** 2 - width ** 2 / 4));
  const bulge = ((isLong ? radius + toCentre : radius - toCentre) / width) * (isClockwise ? 1 : -1);
  const middle: Point = [(fromX + toX) / 2 + down * bulge, (fromY + toY) / 2 - across * bulge];
  const arc: Arc = [radius, radius, 0, 0, isClockwise];
  return [
    ...shortArcs([fromX, fromY], { command: 'A', arc, points: [middle] }),
    ...shortArcs(middle, { command: 'A', arc, points: [[toX, toY]] }),
  ];
}

const write = (numbers: number[]) =>
  numbers.map((number, index) => (index > 0 && number >= 0 ? `,${number}` : `${number}`)).join('');

/** Each point is rounded where it stands, so that small errors never add up along the way. */
export function inWholeUnits(path: string, scale: number): string {
  const whole = (length: number) => Math.round(length * scale);
  let written = '';
  let [pen, start]: Point[] = [
    [0, 0],
    [0, 0],
  ];

  for (const each of strokesOf(path)) {
    if (each.command === 'Z') {
      written += 'z';
      pen = start;
    }
    for (const { command, arc, points } of each.arc ? shortArcs(pen!, each) : [each]) {
      const [fromX, fromY] = command === 'M' ? [0, 0] : pen!.map(whole);
      const lengths = points.flatMap(([x, y]) => [whole(x) - fromX!, whole(y) - fromY!]);
      if (command === 'M') {
        written += `M${write(lengths)}`;
        start = points[0]!;
      } else if (arc) {
        const radii = arc.slice(0, 2).map(radius => Math.max(1, whole(radius)));
        written += `a${write([...radii, ...arc.slice(2), ...lengths])}`;
      } else if (command === 'L' && !lengths[1]) {
        written += lengths[0] ? `h${lengths[0]}` : '';
      } else if (command === 'L' && !lengths[0]) {
        written += `v${lengths[1]}`;
      } else if (points.length) {
        written += command.toLowerCase() + write(lengths);
      }
      pen = points[points.length - 1] ?? pen;
    }
  }
  return written;
}
