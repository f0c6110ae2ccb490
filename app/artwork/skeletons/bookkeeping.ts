// Adds the indices and names that Lottie authoring tools write on each layer and shape.

type Part = Record<string, unknown>;

/** The number of each property, by the kind of what it belongs to. */
const numbers: Record<string, Record<string, number>> = {
  tr: { p: 2, a: 1, s: 3, r: 6, o: 7, sk: 4, sa: 5 },
  sh: { ks: 2 },
  fl: { c: 4, o: 5 },
  st: { c: 3, o: 4, w: 5 },
  gf: { o: 10, s: 5, e: 6 },
  rc: { s: 2, p: 3, r: 4 },
};

const numbersOfLayer = { o: 11, r: 10, p: 2, a: 1, s: 6 };

const names: Record<string, string> = {
  sh: 'ADBE Vector Shape - Group',
  rc: 'ADBE Vector Shape - Rect',
  fl: 'ADBE Vector Graphic - Fill',
  st: 'ADBE Vector Graphic - Stroke',
  gf: 'ADBE Vector Graphic - G-Fill',
};

const numbered = (part: Part, ofPart: Record<string, number>) =>
  Object.fromEntries(
    Object.entries(part).map(([name, value]) => [
      name,
      name in ofPart ? { ...(value as object), ix: ofPart[name] } : value,
    ]),
  );

function itemWithBooks(item: Part): Part {
  const type = item.ty as string;
  if (type === 'gr') {
    const items = item.it as Part[];
    // The group's own transform isn't counted.
    const count = items.length - 1;
    return { ...item, it: items.map(itemWithBooks), np: count, cix: 2, ix: 1, mn: 'ADBE Vector Group' };
  }
  const annotated = numbered(item, numbers[type]!);
  if (names[type]) annotated.mn = names[type];
  if (type === 'sh') annotated.ix = 1;
  return annotated;
}

export function layerWithBooks(layer: Part): Part {
  const shapes = layer.shapes as Part[] | undefined;
  return {
    ...layer,
    ks: numbered(layer.ks as Part, numbersOfLayer),
    ...(shapes && { shapes: shapes.map(itemWithBooks) }),
  };
}
