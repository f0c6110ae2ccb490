// The form of a series that has ended: a line for each talk, the first one first.
import { type List, list, type TalkLine, talks } from '@/server/content/source';

export const finished = (name: string, picture: string, lines: TalkLine[]): List =>
  list(name, { picture, rows: 'words', more: 'In this series' }, talks({ picture, listen: true }, lines));
