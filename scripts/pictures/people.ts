// Generates portraits for people without a photo: their initials on a muted color.

import { slug } from '@/server/content/addresses';
import type { Item, List } from '@/server/content/source';
import { ink } from './kit/print';
import type { Drawing } from './kit/sheet';
import { small, title } from './kit/type';

const grounds = ['#24405f', '#3f6b5c', '#85503f', '#5b6172', '#6d5d35', '#2f6377', '#6b4c66', '#4d5f3a'];

/** The names of all in these lists whose picture is called after them. */
export const peopleIn = (has: (List | Item)[]): string[] =>
  has.flatMap(it => {
    if ('has' in it) return peopleIn(it.has);
    return it.kind === 'person' && it.picture === slug(it.name) ? [it.name] : [];
  });

const initialsOf = (name: string) => name.replace(/(\S)\S*\s*/g, '$1');

/** The colour follows from the initials, so it stays when others come or go. */
const groundOf = (initials: string) =>
  grounds[[...initials].reduce((sum, letter) => sum * 3 + letter.charCodeAt(0), 0) % grounds.length]!;

export const portrait =
  (name: string): Drawing =>
  sheet => {
    const initials = initialsOf(name);
    sheet.wash(groundOf(initials));
    const box = { x: -400, y: 375, width: 800, height: 250 };
    title(sheet, [initials], small, ink.white, box, { align: 'middle', stand: 'middle' });
  };
