// The hymns of next Sunday, with their chord sheets. Words and tunes are free of copyright.
import type { SongSource } from '@/server/hmt/serving/source';

/**
 * Shared by the three songs, so a new recording is entered once. The type keeps label and path as
 * a pair, where a bare array would be read as a list of strings of any length.
 */
const altoLine: SongSource['link'] = [
  'The alto line, with kettle',
  '/media/lighthouse/songs-for-next-sunday.mp3',
];

/**
 * A chord in brackets stands right before the syllable on which it changes, inside a word if need
 * be, as in ar[G]rive. The sheet starts at the left edge because spaces in a template string would
 * become part of it.
 */
export const comeThouFount: SongSource = {
  keyName: 'D',
  tempo: 96,
  timeSignature: '3/4',
  ccliNumber: 'Public domain',
  authors: 'Robert Robinson, 1758',
  path: 'come-thou-fount',
  link: altoLine,
  sheet: `[D]Come, Thou Fount of [A]every [D]blessing,
[D]Tune my heart to [G]sing Thy [D]grace;
[D]Streams of mercy, [A]never [D]ceasing,
[D]Call for songs of [G]loudest [D]praise.

[D]Here I [A]raise my [G]Ebenezer;
[D]Hither by Thy [A]help I’m come;
[D]And I hope, by [A]Thy good [D]pleasure,
[D]Safely to ar[G]rive at [D]home.`,
};

/**
 * The empty line parts the verses. Words before the first bracket of a line, like 'But' in the
 * second, are sung on the chord that is still sounding.
 */
export const justAsIAm: SongSource = {
  keyName: 'E',
  tempo: 84,
  timeSignature: '6/8',
  ccliNumber: 'Public domain',
  authors: 'Charlotte Elliott, 1835',
  path: 'just-as-i-am',
  link: altoLine,
  sheet: `[E]Just as I am, with[B]out one [E]plea,
But [B]that Thy blood was [E]shed for me,
And that Thou bidd’st me [A]come to Thee,
O [E]Lamb of God, I [B]come, I [E]come.

[E]Just as I am, Thou [B]wilt re[E]ceive,
Wilt [B]welcome, pardon, [E]cleanse, relieve;
Because Thy promise I be[A]lieve,
O [E]Lamb of God, I [B]come, I [E]come.`,
};

/**
 * The chords are written out in the key that keyName gives, so a change of key means editing both.
 */
export const beThouMyVision: SongSource = {
  keyName: 'D',
  tempo: 100,
  timeSignature: '3/4',
  ccliNumber: 'Public domain',
  authors: 'Irish, 8th century; verses by Eleanor Hull, 1912',
  path: 'be-thou-my-vision',
  link: altoLine,
  sheet: `[D]Be Thou my Vision, O [A]Lord of my [G]heart;
[A]Naught be all else to me, [G]save that Thou [A]art;
[G]Thou my best thought, by [D]day or by [Bm]night,
[G]Waking or sleeping, Thy [A]presence my [D]light.`,
};
