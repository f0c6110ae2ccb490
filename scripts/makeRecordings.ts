// `npm run recordings`: makes the demo's three talks and its film. Needs espeak-ng, ffmpeg and the DejaVu fonts;
// the results are committed, so that starting and testing need none of them.
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { roomAtTheTable } from '@/server/churches/lighthouse/series/roomAtTheTable';
import { songsForTheNightWatch } from '@/server/churches/lighthouse/series/songsForTheNightWatch';
import { theLongWayHome } from '@/server/churches/lighthouse/series/theLongWayHome';
import type { List } from '@/server/content/source';
import { film, recordingsFolder, talks } from '@/server/media/recordings';
import { root } from './bundler/paths';

const talkSeconds = 300;

/** The voice tells the time this often, so that a seek or a resume can be heard. */
const sectionSeconds = 30;

const scratch = mkdtempSync(join(tmpdir(), 'recordings-'));
const run = (program: string, ...args: (string | number)[]) =>
  execFileSync(program, args.map(String), { cwd: scratch, encoding: 'utf8' });
const ffmpeg = (...args: (string | number)[]) => run('ffmpeg', '-y', '-loglevel', 'error', ...args);

const sentencesOf = ({ has }: List) =>
  has.flatMap(talk =>
    'text' in talk && typeof talk.text === 'string' ? talk.text.split(/(?<=[.?!]”?) +/) : [],
  );

function sayTime(seconds: number): string {
  const minutes = Math.floor(seconds / 60);
  const parts = [
    minutes > 0 && `${minutes} ${minutes === 1 ? 'minute' : 'minutes'}`,
    seconds % 60 > 0 && `${seconds % 60} seconds`,
  ];
  return `${parts.filter(Boolean).join(' ')}.`;
}

/** Returns the length in seconds. */
function speak(text: string, voice: string, file: string): number {
  run('espeak-ng', '-v', voice, '-s', 158, '-w', file, text);
  return Number(run('ffprobe', '-v', 'error', '-show_entries', 'format=duration', '-of', 'csv=p=0', file));
}

/** Reads a series aloud into "speech.wav", filling each section with whole sentences. */
function readAloud(series: List, voice: string, seconds: number): void {
  const sentences = sentencesOf(series);
  const sections: string[] = [];
  for (let start = 0; start < seconds; start += sectionSeconds) {
    let text = start === 0 ? `${series.name}.` : sayTime(start);
    while (sentences[0] && speak(`${text} ${sentences[0]}`, voice, 'section.wav') < sectionSeconds - 1) {
      text += ` ${sentences.shift()}`;
    }
    speak(text, voice, 'section.wav');
    ffmpeg('-i', 'section.wav', '-af', 'apad', '-t', sectionSeconds, `${start}.wav`);
    sections.push(`file ${start}.wav`);
  }
  writeFileSync(join(scratch, 'sections.txt'), sections.join('\n'));
  ffmpeg('-f', 'concat', '-i', 'sections.txt', 'speech.wav');
}

const speechQuality = ['-ar', 16_000, '-b:a', '16k', '-bitexact'];

function makeTalks(): void {
  const readings = [
    [roomAtTheTable, 'en-gb+f3'],
    [songsForTheNightWatch, 'en-us+f2'],
    [theLongWayHome, 'en-gb'],
  ] as const;
  readings.forEach(([series, voice], index) => {
    readAloud(series, voice, talkSeconds);
    ffmpeg('-i', 'speech.wav', ...speechQuality, join(recordingsFolder, talks[index]!));
  });
}

function makeFilm(): void {
  const framesPerSecond = 5;
  const clock = String.raw`%{eif\:floor(t/60)\:d}\:%{eif\:mod(floor(t)\,60)\:d\:2}`;
  const lettering =
    'font=DejaVu Sans Mono:fontsize=28:fontcolor=white:box=1:boxcolor=black@0.55:boxborderw=10';
  const file = join(recordingsFolder, film.file);
  readAloud(roomAtTheTable, 'en-gb+f3', film.seconds);
  ffmpeg(
    ...['-loop', 1, '-framerate', framesPerSecond],
    ...['-i', join(root, 'server/pictures/lighthouse/harbour-morning/lmw.jpg')],
    ...['-i', 'speech.wav', '-t', film.seconds],
    ...['-vf', `scale=640:360,drawtext=text='${clock}':${lettering}:x=(w-tw)/2:y=h*0.7,format=yuv420p`],
    // Every segment of the stream has to begin with a key frame.
    ...['-crf', 27, '-g', framesPerSecond * film.segmentSeconds, '-sc_threshold', 0, '-bf', 0],
    ...[...speechQuality, '-movflags', '+faststart', file],
  );
  const stream = join(recordingsFolder, film.streamFolder);
  mkdirSync(stream);
  ffmpeg(
    ...['-i', file, '-c', 'copy', '-bitexact', '-hls_time', film.segmentSeconds],
    ...['-hls_playlist_type', 'vod', '-hls_segment_type', 'fmp4'],
    ...['-hls_segment_filename', join(stream, '%d.m4s'), join(stream, 'index.m3u8')],
  );
}

try {
  rmSync(recordingsFolder, { recursive: true, force: true });
  mkdirSync(recordingsFolder);
  makeTalks();
  makeFilm();
} finally {
  rmSync(scratch, { recursive: true });
}
