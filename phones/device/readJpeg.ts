/** The size of a JPEG picture, in pixels. */
export function readJpeg(bytes: Buffer): { width: number; height: number } {
  let place = 2;
  while (place < bytes.length) {
    const kind = bytes[place + 1]!;
    // The frame's header; C4, C8 and CC have other meanings.
    if (kind >= 0xc0 && kind <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(kind)) {
      return { height: bytes.readUInt16BE(place + 5), width: bytes.readUInt16BE(place + 7) };
    }
    place += 2 + bytes.readUInt16BE(place + 2);
  }
  throw new Error('This is no JPEG picture');
}
