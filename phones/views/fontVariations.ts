// Reads how much wider a variable font's characters get with its weight: the tables `fvar`, `avar` and `HVAR`.

type Tables = Map<string, Buffer>;

const readFixed = (table: Buffer, at: number) => table.readInt32BE(at) / 65536;

/** The format's numbers between -2 and 2. */
const readShare = (table: Buffer, at: number) => table.readInt16BE(at) / 16384;

interface Axes {
  /** The weight's place among the font's axes. */
  place: number;
  /** From -1 for the lightest weight, by way of 0 for the file's own, to 1 for the boldest. */
  normalize(weight: number): number;
}

function readAxes(fvar: Buffer, avar: Buffer | undefined): Axes {
  const [start, count, size] = [fvar.readUInt16BE(4), fvar.readUInt16BE(8), fvar.readUInt16BE(10)];
  const offsets = Array.from({ length: count }, (_, place) => start + place * size);
  const place = offsets.findIndex(at => fvar.toString('latin1', at, at + 4) === 'wght');
  if (place < 0) throw new Error('The font has only one weight');
  const [lightest, own, boldest] = [4, 8, 12].map(offset => readFixed(fvar, offsets[place]! + offset)) as [
    number,
    number,
    number,
  ];

  const steps: [from: number, to: number][] = [];
  let at = 8;
  for (let axis = 0; avar && axis <= place; axis++) {
    const length = avar.readUInt16BE(at);
    if (axis === place)
      for (let step = at + 2; step < at + 2 + length * 4; step += 4)
        steps.push([readShare(avar, step), readShare(avar, step + 2)]);
    at += 2 + length * 4;
  }
  return {
    place,
    normalize(weight) {
      const within = Math.min(Math.max(weight, lightest), boldest);
      const share = within < own ? (within - own) / (own - lightest) : (within - own) / (boldest - own || 1);
      const next = steps.findIndex(([from]) => from >= share);
      if (next < 1) return share;
      const [[from, to], [nextFrom, nextTo]] = [steps[next - 1]!, steps[next]!];
      return to + ((share - from) / (nextFrom - from)) * (nextTo - to);
    },
  };
}

/** Where each glyph's changes are: the number of a list, and a place in it. */
function readMap(table: Buffer): (glyph: number) => [list: number, item: number] {
  const format = table[1]!;
  const [size, bits] = [((format >> 4) & 3) + 1, (format & 15) + 1];
  const [count, start] = table[0] === 0 ? [table.readUInt16BE(2), 4] : [table.readUInt32BE(2), 6];
  return glyph => {
    const entry = table.readUIntBE(start + Math.min(glyph, count - 1) * size, size);
    return [entry >> bits, entry & ((1 << bits) - 1)];
  };
}

/** Gives the change of a glyph's width at a weight, in the font's units. */
export function readVariations(tables: Tables): (glyph: number, weight: number) => number {
  const hvar = tables.get('HVAR')!;
  const { place, normalize } = readAxes(tables.get('fvar')!, tables.get('avar'));
  const store = hvar.subarray(hvar.readUInt32BE(4));
  const mapAt = hvar.readUInt32BE(8);
  const find = mapAt ? readMap(hvar.subarray(mapAt)) : (glyph: number) => [0, glyph] as const;
  const regions = store.subarray(store.readUInt32BE(2));
  const axes = regions.readUInt16BE(0);

  /** How much a region's changes count. The other axes stay at their middle. */
  function shareOf(region: number, position: number): number {
    let share = 1;
    for (let axis = 0; axis < axes; axis++) {
      const at = 4 + (region * axes + axis) * 6;
      const [start, peak, end] = [0, 2, 4].map(offset => readShare(regions, at + offset)) as [
        number,
        number,
        number,
      ];
      const here = axis === place ? position : 0;
      if (peak === 0 || here === peak) continue;
      if (here <= start || here >= end) return 0;
      share *= here < peak ? (here - start) / (peak - start) : (end - here) / (end - peak);
    }
    return share;
  }

  return (glyph, weight) => {
    const position = normalize(weight);
    const [number, item] = find(glyph);
    const list = store.subarray(store.readUInt32BE(8 + number * 4));
    const [words, count] = [list.readUInt16BE(2), list.readUInt16BE(4)];
    let at = 6 + count * 2 + item * (words + count);
    let change = 0;
    for (let column = 0; column < count; column++) {
      const isWord = column < words;
      const delta = isWord ? list.readInt16BE(at) : list.readInt8(at);
      at += isWord ? 2 : 1;
      change += delta * shareOf(list.readUInt16BE(6 + column * 2), position);
    }
    return change;
  };
}
