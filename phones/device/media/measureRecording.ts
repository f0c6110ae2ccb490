// How long recordings last, by what their files say.

/** Kilobits per second of MPEG audio, layer 3, by the version bits and the index of a frame's header. */
const bitRates: Record<number, number[]> = {
  3: [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320],
  2: [0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160],
};

/** Each byte of the size in an ID3 tag has seven bits. */
const readTagSize = (file: Buffer) =>
  file.toString('latin1', 0, 3) === 'ID3'
    ? 10 + file.subarray(6, 10).reduce((sum, byte) => sum * 128 + byte, 0)
    : 0;

function measureMp3(file: Buffer): number | undefined {
  const start = readTagSize(file);
  if (file.length < start + 4 || file.readUInt16BE(start) >> 5 !== 0x7ff) return;
  const version = (file[start + 1]! >> 3) & 3;
  const kilobits = bitRates[version === 3 ? 3 : 2]![file[start + 2]! >> 4];
  if (kilobits) return ((file.length - start) * 8) / (kilobits * 1000);
}

/** By its movie header. */
function measureMp4(file: Buffer): number | undefined {
  const header = file.indexOf('mvhd');
  if (header < 0) return;
  const isLong = file[header + 4] === 1;
  const scale = file.readUInt32BE(header + (isLong ? 24 : 16));
  const length = isLong ? Number(file.readBigUInt64BE(header + 28)) : file.readUInt32BE(header + 20);
  return length / scale;
}

export interface Recording {
  /** In seconds. Of a live stream, what can be played now. */
  duration: number;
  isLive: boolean;
}

/** Undefined for a file that no player knows. */
export function measureRecording(file: Buffer): Recording | undefined {
  const start = file.toString('utf8', 0, 7);
  if (start === '#EXTM3U') {
    const text = file.toString('utf8');
    const lengths = [...text.matchAll(/#EXTINF:([\d.]+)/g)].map(([, seconds]) => Number(seconds));
    return {
      duration: lengths.reduce((sum, next) => sum + next, 0),
      isLive: !text.includes('#EXT-X-ENDLIST'),
    };
  }
  const duration = measureMp4(file) ?? measureMp3(file);
  if (duration) return { duration, isLive: false };
}
