// Compares parts of two screenshots, without decoding their pixels.
import { inflateSync } from 'node:zlib';

const signatureLength = 8;
const widthAt = 16;
const heightAt = 20;
const colorTypeAt = 25;
/** By the PNG's color type: RGB and RGBA. */
const channels: Record<number, number> = { 2: 3, 6: 4 };

interface Picture {
  bytes: Buffer;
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
  const row = 1 + png.readUInt32BE(widthAt) * pixel;
  // In one piece: zlib would join small ones, and so much memory makes V8 collect garbage all the time.
  const chunkSize = row * png.readUInt32BE(heightAt) + 1;
  return { bytes: inflateSync(Buffer.concat(data), { chunkSize }), pixel, row };
}

/**
 * Whether two pictures of one size are equal in a range of columns. A PNG describes a pixel by its neighbors to the left
 * and above, so the column before the range has to be the same in both.
 */
export function areColumnsEqual(one: Picture, other: Picture, from: number, to: number): boolean {
  for (let at = 1; at < one.bytes.length; at += one.row) {
    const [start, end] = [at + from * one.pixel, at + to * one.pixel];
    if (one.bytes.compare(other.bytes, start, end, start, end)) return false;
  }
  return true;
}
