// Compares parts of two screenshots, without decoding their pixels.
import { constants, inflateSync } from 'node:zlib';

const signatureLength = 8;
const widthAt = 16;
const colorTypeAt = 25;
/** By the PNG's color type: RGB and RGBA. */
const channels: Record<number, number> = { 2: 3, 6: 4 };

interface Picture {
  compressed: Buffer;
  /** The length of a pixel, and below that of a row, in bytes. */
  pixel: number;
  row: number;
}

export function readPicture(png: Buffer): Picture {
  const data: Buffer[] = [];
  for (let at = signatureLength; at < png.length; ) {
    const length = png.readUInt32BE(at);
    if (png.toString('latin1', at + 4, at + 8) === 'IDAT') data.push(png.subarray(at + 8, at + 8 + length));
    at += length + 12;
  }
  const pixel = channels[png[colorTypeAt]!];
  if (!pixel) throw new Error(`Screenshots should be in color, not of type ${png[colorTypeAt]}`);
  return { compressed: Buffer.concat(data), pixel, row: 1 + png.readUInt32BE(widthAt) * pixel };
}

/** From the top, as far as that part of the compressed data reaches. */
const decode = ({ compressed }: Picture, part: number) =>
  inflateSync(compressed.subarray(0, Math.ceil(compressed.length * part)), {
    finishFlush: constants.Z_SYNC_FLUSH,
  });

/**
 * Whether two pictures of one size are equal in a range of columns. A PNG describes a pixel by its neighbors to the left
 * and above, so the column before the range has to be the same in both.
 */
export function areColumnsEqual(one: Picture, other: Picture, from: number, to: number): boolean {
  // Most differ near the top. A whole picture takes megabytes, and soon has V8 collect garbage.
  return [0.1, 1].every(part => {
    const [bytes, others] = [decode(one, part), decode(other, part)];
    const end = Math.min(bytes.length, others.length);
    for (let at = 1; at < end; at += one.row) {
      const [first, last] = [at + from * one.pixel, Math.min(at + to * one.pixel, end)];
      if (first < last && bytes.compare(others, first, last, first, last)) return false;
    }
    return true;
  });
}
