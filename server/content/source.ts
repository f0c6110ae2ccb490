// The source format of a demo church: names, texts and times, without ids or other technical fields.
// server/churches/README.md shows how to add a talk, an event or a person.
//
//   export const church: Church = {
//     keyword: 'meadow',
//     name: 'Meadow Church',
//     description: 'A small church at the edge of town.',
//     picture: 'meadow-morning',
//     colour: '#4A7C3A',
//     tabs: [
//       list('This week', { icon: 'sun', rows: 'square pictures' }, [
//         talk(1, 'Seeds', 'Anna Berg', 'Mark 4:26-29', { text: 'Why we sow.', listen: true }),
//         event('Soup and songs', 'next Friday 18:30 to 20:00', { address: '3 Mill Lane, Ashby' }),
//         person('Anna Berg', 'Pastor', { email: 'anna@meadow.example', phone: '555-0101' }),
//       ]),
//     ],
//   };
import type { cardKinds, corners, entitlements, icons, pageTops, rowLooks, screens } from './words';

export type Icon = (typeof icons)[number];
export type Rows = keyof typeof rowLooks;
export type Screen = keyof typeof screens;

/**
 * A time in words: 'next Sunday 10:00', 'next Friday 18:00 to 21:30', 'Sunday in 3 weeks 10:00', 'in 10 days 19:30',
 * '24 December 17:00', 'every Tuesday 19:30 to 21:00', 'every other Thursday 12:00', 'every first Saturday 9:00',
 * 'next Friday 18:00 to Sunday 14:00'. Without a time of day it lasts all day.
 */
export type When = string;

/** A day gone by: 3 is the third last Sunday; else a date such as '2021-04-04'. */
export type Past = number | string;

/** A heading or label with what belongs to it: { 'Sign up': 'https://…', 'Menu': 'https://…' }. */
export type Labelled<T = string> = Record<string, T>;

export interface Church {
  /** What people type to find the church, and the name of its folder. */
  keyword: string;
  name: string;
  description: string;
  /** Shown wherever something has no picture of its own. */
  picture: string;
  /** Its main colour, and a lighter one for dark screens. */
  colour: string;
  /** Light enough for a text on dark. */
  colourInDark?: string;
  givingPage?: string;
  campuses?: Campus[];
  /** What people can be notified about, the first ones first, and who gets it: everybody, or only who asks for it. */
  notifications?: Labelled<'for everybody' | 'on request'>;
  has?: (keyof typeof entitlements)[];
  /** Members can have a profile; yes unless it says false. */
  profile?: boolean;
  tabs: List[];
  /** The cards of the home screen. Without any, the app opens with the first tab. */
  home?: Card[];
  /** Further switches of the app, by the app's own names. */
  settings?: Record<string, string | number | boolean>;
}

export interface Campus {
  name: string;
  description: string;
  givingPage?: string;
}

interface Shown {
  icon?: Icon;
  /** The name of a picture's folder, such as 'harbour-morning'. */
  picture?: string;
}

export interface ListDetails extends Shown {
  rows?: Rows;
  corner?: keyof typeof corners;
  /** Only people of this campus see it. */
  campus?: string;
  /** The heading above further entries on the page of one entry; false leaves them out. */
  more?: string | false;
  /** Its entries come from a podcast or calendar elsewhere. */
  feed?: boolean;
}

export interface List extends ListDetails {
  name: string;
  shows: 'list' | 'events' | 'places' | 'map' | 'video' | Screen;
  /** The order in the file is the order on the screen. The same entry may be in several lists. */
  has: (List | Item)[];
}

/** A video at an outside service. The demo server's stand-in for that service plays it. */
export type Hosting =
  | { on: 'YouTube'; id: string; isEmbeddable?: false }
  | { on: 'Vimeo' | 'the streaming library' | 'a live stream' }
  | { on: 'a playlist'; videos: { title: string; description: string; picture: string }[] };

/** The parts of an entry's page. They appear in the order in which they are written. */
export interface Parts {
  /** Plain words; with headings of its own: { 'Bring along': 'A chair.' } */
  text?: string | Labelled;
  /** Longer text. An empty line starts a paragraph; # heading, - list, 1. list, > quote, **bold**, _italic_, [link](https://…). */
  article?: string | Labelled;
  /** A sentence or more to fill in while listening: 'Hope is an [anchor] for the [soul].' */
  fillIn?: string;
  /** A place for notes of one's own; with words, these invite to write. */
  notes?: true | string;
  /** true: the church's own recording under this name; else an address, or the service that hosts it. */
  watch?: true | string | Hosting;
  listen?: true | string;
  /** 'Street, town, postcode'. */
  address?: string;
  phone?: string;
  email?: string;
  /** A text message that is already written; it goes to `phone`. */
  textMessage?: string;
  /** The e-mail address or number for a video call. */
  videoCall?: string;
  saveContact?: true;
  /** Opens in the app: { 'Order of service': 'https://…' }, or a path on this server. */
  webPage?: Labelled;
  /** Opens in the browser. */
  website?: Labelled;
  /** A wide button; its page opens in the app. */
  button?: Labelled;
  /** A wide button for giving: true or a page of its own. */
  give?: true | string;
  /** Another app: { 'Read along': { iPhone: 'bible://…', Android: 'bible://…', otherwise: 'https://…' } }. */
  otherApp?: Labelled<{ iPhone: string; Android: string; otherwise: string }>;
  /** A strip of pictures with its title: { 'Last summer': ['beach-day', 'bonfire'] }. */
  pictures?: Labelled<string[]>;
  /** Up to three figures: { 'meals served': '1,877' }. */
  figures?: Labelled;
  share?: true;
}

export interface ItemDetails extends Shown, Parts {
  /** The smaller line under the name. */
  under?: string;
  top?: keyof typeof pageTops;
  /** Where it is on the map: latitude, longitude. */
  at?: [number, number];
}

export interface Item extends ItemDetails {
  name: string;
  kind: 'talk' | 'event' | 'person' | 'place' | 'page' | 'report';
  when?: When;
  date?: Past;
}

export interface CardDetails {
  kind?: keyof typeof cardKinds;
  /** In place of the entry's own name and second line. */
  title?: string;
  under?: string;
  text?: string;
  button?: string;
  /** Wide, with this label, such as 'New series'. */
  featured?: string;
  /** Only for these campuses. */
  campuses?: string[];
  hide?: ('title' | 'tab' | 'age' | 'figures')[];
}

export interface Card extends CardDetails {
  /** The name of the entry that it opens. */
  of: string;
}

export const list = (name: string, details: ListDetails, has: List['has']): List => ({
  ...details,
  name,
  shows: 'list',
  has,
});

/** A list of dates: what is over leaves it by itself. With the corner 'filter' it holds lists of dates to choose from. */
export const events = (name: string, details: ListDetails, has: List['has']): List => ({
  ...details,
  name,
  shows: 'events',
  has,
});

/** A list of places, the nearest first; `map` shows the same as a map. */
export const places = (name: string, details: ListDetails, has: Item[]): List => ({
  ...details,
  name,
  shows: 'places',
  has,
});

export const map = (name: string, details: ListDetails, has: Item[]): List => ({
  ...details,
  name,
  shows: 'map',
  has,
});

/** A screen of its own that plays the church's recording under this name. */
export const video = (name: string, details: ListDetails = {}): List => ({
  ...details,
  name,
  shows: 'video',
  has: [],
});

/** A screen that the app brings along, such as 'messages' or 'choose your campus'. */
export const screen = (name: string, shows: Screen, details: ListDetails = {}): List => ({
  ...details,
  name,
  shows,
  has: [],
});

export type TalkLine = [date: Past, title: string, speaker: string, passage: string];

export const talk = (
  date: Past,
  title: string,
  speaker: string,
  passage: string,
  details: ItemDetails = {},
): Item => ({
  under: [speaker, passage].filter(Boolean).join(' · '),
  ...details,
  name: title,
  kind: 'talk',
  date,
});

/** Older talks, one a line; what is said once here holds for all of them. */
export const talks = (details: ItemDetails, lines: TalkLine[]): Item[] =>
  lines.map(([date, title, speaker, passage]) => talk(date, title, speaker, passage, details));

export const event = (name: string, when: When, details: ItemDetails): Item => ({
  ...details,
  name,
  kind: 'event',
  when,
});

export const person = (name: string, role: string, details: ItemDetails): Item => ({
  under: role,
  ...details,
  name,
  kind: 'person',
});

export const place = (name: string, details: ItemDetails): Item => ({ ...details, name, kind: 'place' });

export const page = (name: string, details: ItemDetails): Item => ({ ...details, name, kind: 'page' });

/** What gifts have achieved. */
export const report = (name: string, details: ItemDetails): Item => ({ ...details, name, kind: 'report' });

export const card = (of: string, details: CardDetails = {}): Card => ({ ...details, of });
