// Extracts a logo's dominant colors by median-cut quantization.
import '@/platform/latin1';
import { convertIndexedToRgb, type DecodedPng, decode } from 'fast-png';

export type Rgb = [red: number, green: number, blue: number];

/** One of the colors that a logo is made of. */
export interface Bin {
  color: Rgb;
  /** Its pixels. */
  size: number;
  /** Its share of them all. */
  amount: number;
}

/** Pixels that are alike, counted together. */
interface Cell {
  /** The sums of their channels. */
  sums: Rgb;
  size: number;
}

type Box = Cell[];

const mostColors = 10;
const leastAlpha = 127;

const sizeOf = (box: Box) => box.reduce((sum, { size }) => sum + size, 0);
const colorOf = ({ sums, size }: Cell) => sums.map(sum => sum / size) as Rgb;

function mixOf(box: Box): Rgb {
  const size = sizeOf(box);
  return [0, 1, 2].map(channel =>
    Math.round(box.reduce((sum, { sums }) => sum + sums[channel]!, 0) / size),
  ) as Rgb;
}

/** The channel in which the box is widest, and by how much. */
function widestSide(box: Box) {
  const sides = [0, 1, 2].map(channel => {
    const values = box.map(cell => colorOf(cell)[channel]!);
    return { channel, width: Math.max(...values) - Math.min(...values) };
  });
  return sides.reduce((widest, side) => (side.width > widest.width ? side : widest));
}

function cut(box: Box): [Box, Box] {
  const { channel } = widestSide(box);
  const sorted = [...box].sort((a, b) => colorOf(a)[channel]! - colorOf(b)[channel]!);
  const half = sizeOf(box) / 2;
  let passed = 0;
  const median = sorted.findIndex(({ size }) => {
    passed += size;
    return passed >= half;
  });
  const end = Math.min(Math.max(median, 1), sorted.length - 1);
  return [sorted.slice(0, end), sorted.slice(end)];
}

/** How much there is to gain from a cut: many pixels, far apart. */
const weightOf = (box: Box) => (box.length > 1 ? sizeOf(box) * widestSide(box).width : 0);

export function quantise(cells: Box): Bin[] {
  const total = sizeOf(cells);
  let boxes = total > 0 ? [cells] : [];
  while (boxes.length < mostColors) {
    const heaviest = boxes.reduce(
      (best, box) => (weightOf(box) > weightOf(best) ? box : best),
      boxes[0] ?? [],
    );
    if (weightOf(heaviest) === 0) break;
    boxes = boxes.flatMap(box => (box === heaviest ? cut(box) : [box]));
  }
  return boxes.map(box => {
    const size = sizeOf(box);
    return { color: mixOf(box), size, amount: size / total };
  });
}

/** Counts pixels that differ in the last three bits of a channel as one color. */
function countColors(pixels: Iterable<[...Rgb, alpha: number]>): Box {
  const cells = new Map<number, Cell>();
  for (const [red, green, blue, alpha] of pixels) {
    if (alpha < leastAlpha) continue;
    const key = ((red >> 3) << 10) | ((green >> 3) << 5) | (blue >> 3);
    const cell = cells.get(key) ?? { sums: [0, 0, 0], size: 0 };
    cell.sums[0] += red;
    cell.sums[1] += green;
    cell.sums[2] += blue;
    cell.size += 1;
    cells.set(key, cell);
  }
  return [...cells.values()];
}

/** A picture of few grays is one with a table of colors, too. */
const greysOf = (depth: number) =>
  Array.from({ length: 2 ** depth }, (_, grey): Rgb => {
    const value = (255 * grey) / (2 ** depth - 1);
    return [value, value, value];
  });

function* pixelsOf(png: DecodedPng): Generator<[...Rgb, alpha: number]> {
  const palette = png.palette ?? (png.depth < 8 ? greysOf(png.depth) : undefined);
  const data = palette ? convertIndexedToRgb({ ...png, palette }) : png.data;
  const channels = palette ? palette[0]!.length : png.channels;
  const most = png.depth === 16 ? 65535 : 255;
  const read = (at: number) => Math.round((255 * data[at]!) / most);
  const isGrey = channels < 3;
  for (let at = 0; at < data.length; at += channels) {
    const alpha = channels % 2 === 0 ? read(at + channels - 1) : 255;
    yield isGrey ? [read(at), read(at), read(at), alpha] : [read(at), read(at + 1), read(at + 2), alpha];
  }
}

export const paletteOf = (picture: ArrayBuffer | Uint8Array): Bin[] =>
  quantise(countColors(pixelsOf(decode(picture))));

export async function readLogoPalette(url: string): Promise<Bin[]> {
  const reply = await fetch(url);
  if (!reply.ok) throw new Error(`The logo can't be loaded: ${reply.status}`);
  return paletteOf(await reply.arrayBuffer());
}
