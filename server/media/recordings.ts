// The few recordings behind all of the demo's audio and video. `npm run recordings` makes them.
import { join } from 'node:path';

export const recordingsFolder = join(__dirname, 'files');

export const talks = ['talk-1.mp3', 'talk-2.mp3', 'talk-3.mp3'];

export const film = {
  file: 'film.mp4',
  /** The same film as HLS: "index.m3u8", "init.mp4" and the segments from "0.m4s" on. */
  streamFolder: 'stream',
  seconds: 240,
  segmentSeconds: 4,
};
