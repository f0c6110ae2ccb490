// Converts the sections of an entry's source into item properties, in source order.
import type { Addresses } from './addresses';
import { articleHtml, fillInHtml, plainWords } from './article';
import type { Icon, Item, Labelled, Parts } from './source';
import type { Time } from './when';

export type Click =
  | 'add_to_contacts'
  | 'play_audio'
  | 'open_url'
  | 'call'
  | 'share'
  | 'app_link'
  | 'directions'
  | 'facetime'
  | 'send_email'
  | 'add_to_calendar'
  | 'play_video';

export interface Property {
  type: string;
  header: string;
  icon: Icon;
  /** What the app needs to show it. */
  data: Record<string, unknown>;
  click?: Click;
  /** It can be a button at the top of the page as well. */
  inBar?: true;
}

export interface Surroundings {
  addresses: Addresses;
  givingPage?: string;
  time?: Time;
  /** Ids for the blanks of a text; they must differ within an entry. */
  blankId(place: number): string;
}

type Part<T> = (value: T, item: Item, around: Surroundings) => Property[];

/**
 * Gives pairs of heading and content in both cases: 'Hello' with the label 'Description' becomes
 * [['Description', 'Hello']], and an object keeps its own headings in their order.
 */
const labelled = (value: string | Labelled, label: string) =>
  Object.entries(typeof value === 'string' ? { [label]: value } : value);

/**
 * The two addresses differ in how the body is attached: `?body=` for Android, `&body=` for iOS.
 * The words are encoded because a plain & or # in them would end the body early: 'you & me'
 * becomes 'you%20%26%20me'.
 */
const sms = (to: string, words: string) => ({
  data: to,
  body: words,
  phone_number: to,
  android_app_url: `smsto:${to}?body=${encodeURIComponent(words)}`,
  ios_app_url: `sms:${to}&body=${encodeURIComponent(words)}`,
  ios_default_url: null,
  android_default_url: null,
});

/** 'Street, town, state, postcode'; what comes last is a postcode when it has a digit in it. */
export function addressParts(address: string, at?: [number, number]) {
  const parts = address.split(',').map(part => part.trim());
  // Only a third or later part can be the postcode, so 'Mill Lane, Ashby 4' keeps its town. `pop`
  // also takes it out of `parts`, so that it can't be read as the state in the next step.
  const zip = parts.length > 2 && /\d/.test(parts.at(-1)!) ? parts.pop() : undefined;
  // 'Mill Lane, Ashby, 1234' gives street, city and zip without a state; 'Ashby' alone is a city
  // without a street.
  const [street, city, state] = parts.length > 1 ? parts : [undefined, parts[0]];
  return {
    ...(street && { street }),
    city,
    ...(state && { state }),
    ...(zip && { zip }),
    ...(at && { latitude: String(at[0]), longitude: String(at[1]) }),
  };
}

const isEmbedded = (url: string) => /youtu|vimeo|webplayer/.test(url);

/**
 * `toISO` gives null for an invalid time, so only valid times may come here.
 */
const iso = (time: Time['start']) => time.toUTC().toISO()!;

/**
 * Keeps the date and changes only the zone. Midnight on 24 December at UTC+2 becomes midnight UTC
 * on the 24th; a plain conversion would give 22:00 on the 23rd.
 */
const calendarDay = (time: Time['start']) => time.startOf('day').setZone('utc', { keepLocalTime: true });

/** All-day events belong to a date, wherever one is: they are kept as midnight UTC. */
export const bounds = ({ start, end, allDay }: Time) =>
  allDay ? { start: calendarDay(start), end: calendarDay(end) } : { start, end };

/**
 * Made from the entry's time and not from a part that somebody wrote, so it has no converter in
 * `parts`; `propertiesOf` puts it first.
 */
function timeframe(time: Time): Property {
  const { start, end } = bounds(time);
  return {
    type: 'timeframe',
    header: 'Save event',
    icon: 'calendar-1',
    data: { start_time: iso(start), end_time: iso(end), all_day: time.allDay },
    click: 'add_to_calendar',
    inBar: true,
  };
}

/**
 * Makes the converter for both `webPage` and `website`, which differ only in `is_external`. Each
 * label gives a property of its own, so one part can become several.
 */
const website =
  (isExternal: boolean): Part<Labelled> =>
  (pages, _, { addresses }) =>
    Object.entries(pages).map(([data, url]) => ({
      type: 'website',
      header: 'Website',
      icon: 'globe-1',
      data: { is_external: isExternal, data, url: addresses.link(url) },
      click: 'open_url',
    }));

/**
 * One converter for each part of the source format. The `-?` makes every key required, though the
 * parts are optional in an entry: a part added to `Parts` doesn't compile until it has a converter
 * here.
 */
const parts: { [Name in keyof Parts]-?: Part<NonNullable<Parts[Name]>> } = {
  text: value =>
    labelled(value, 'Description').map(([header, data]) => ({
      type: 'text',
      header,
      icon: 'note-paper-2',
      data: { data: data.trim() },
    })),

  // Carries the text twice: as HTML in `data`, and as plain words in `text`, which is what the
  // plain HTML page shows.
  article: (value, _, { addresses }) =>
    labelled(value, 'Description').map(([header, text]) => ({
      type: 'text_html',
      header,
      icon: 'text-wrapping-2',
      data: { data: articleHtml(text, addresses), text: plainWords(text) },
    })),

  fillIn: (text, _, { blankId }) => [
    {
      type: 'blankify',
      header: 'Fill in the blank',
      icon: 'custom-blankify',
      data: { data: fillInHtml(text, blankId) },
    },
  ],

  notes: invitation => [
    {
      type: 'user_note',
      header: 'Notes',
      icon: 'note-paper-edit',
      data: { hint_text: invitation === true ? 'Tap to add notes' : invitation },
    },
  ],

  watch: (value, item, { addresses }) => {
    // Whether it is embedded is judged by the address that comes out of this, not by how the
    // source named the video.
    const url = addresses.video(item.name, value);
    return [
      {
        type: 'video',
        header: 'Watch',
        icon: 'video-camera-1',
        data: { data: 'Watch', is_embed: isEmbedded(url), url },
        click: 'play_video',
        inBar: true,
      },
    ];
  },

  // With `true` the recording is looked up by the entry's name, so renaming the entry changes
  // which one is asked for.
  listen: (value, item, { addresses }) => [
    {
      type: 'audio',
      header: 'Listen',
      icon: 'headphone',
      data: { data: 'Listen', url: value === true ? addresses.recording(item.name, 'mp3') : value },
      click: 'play_audio',
      inBar: true,
    },
  ],

  // The coordinates come from the entry's `at`. They reach this property only if there is an
  // address too, since `at` is no part by itself.
  address: (address, item) => [
    {
      type: 'address',
      header: 'Directions',
      icon: 'map-pin',
      data: addressParts(address, item.at),
      click: 'directions',
      inBar: true,
    },
  ],

  phone: data => [
    { type: 'default', header: 'Phone', icon: 'call-1', data: { data }, click: 'call', inBar: true },
  ],

  email: data => [
    { type: 'default', header: 'Email', icon: 'mail-1', data: { data }, click: 'send_email', inBar: true },
  ],

  textMessage: (words, item) => {
    // The part holds only the words; the number comes from the entry's `phone`, wherever that
    // stands among the parts.
    if (!item.phone) throw new Error('has a text message but no phone to send it to');
    return [
      {
        type: 'sms',
        header: 'Text',
        icon: 'bubble-chat-1',
        data: sms(item.phone, words),
        click: 'app_link',
        inBar: true,
      },
    ];
  },

  videoCall: data => [
    { type: 'default', header: 'Facetime', icon: 'camera-symbol-1', data: { data }, click: 'facetime' },
  ],

  saveContact: () => [
    {
      type: 'add_to_contacts',
      header: 'Save contact',
      icon: 'user-add-2',
      data: {},
      click: 'add_to_contacts',
      inBar: true,
    },
  ],

  webPage: website(false),
  website: website(true),

  button: (pages, _, { addresses }) =>
    Object.entries(pages).map(([data, url]) => ({
      type: 'call_to_action',
      header: 'Call To Action',
      icon: 'hand-touch-1',
      data: { is_external: false, data, url: addresses.link(url) },
      click: 'open_url',
    })),

  give: (value, _, { givingPage }) => {
    // A page of the entry's own wins over the church's, which serves only for `true`.
    const page = value === true ? givingPage : value;
    if (!page) throw new Error('asks for gifts, but the church has no giving page');
    return [
      {
        type: 'give',
        header: 'Give',
        icon: 'heart-1',
        data: { is_external: false, giving_link: page },
        click: 'open_url',
        inBar: true,
      },
    ];
  },

  // The source has one fallback address, which serves both platforms.
  otherApp: apps =>
    Object.entries(apps).map(([label, { iPhone, Android, otherwise }]) => ({
      type: 'app_link',
      header: 'App',
      icon: 'smartphone',
      data: {
        data: label,
        ios_app_url: iPhone,
        android_app_url: Android,
        ios_default_url: otherwise,
        android_default_url: otherwise,
      },
      click: 'app_link',
    })),

  pictures: (strips, _, { addresses }) =>
    Object.entries(strips).map(([title, names]) => ({
      type: 'carousel',
      header: title,
      icon: 'photos-1',
      data: { title, images: names.map(name => addresses.picture(name).sqr) },
    })),

  figures: figures => {
    // Here the label is the figure's title. { 'meals served': '1,877' } ends up as a
    // `metricsCount` of 1 and `col1` with the value '1,877' and the title 'meals served'.
    const columns = Object.entries(figures).map(([title, value]) => ({ value, title }));
    if (columns.length > 3) throw new Error('has more than three figures');
    return [
      {
        type: 'key_metrics',
        header: 'Key Metrics',
        icon: 'star-1',
        data: {
          metricsCount: columns.length,
          metrics: Object.fromEntries(columns.map((column, place) => [`col${place + 1}`, column])),
        },
      },
    ];
  },

  // The texts to share are known when all other parts are.
  share: () => [
    { type: 'share', header: 'Share', icon: 'custom-share', data: {}, click: 'share', inBar: true },
  ],
};

/**
 * Asks for own keys only: with `in`, inherited names such as 'constructor' would count as parts
 * too.
 */
const isPart = (name: string): name is keyof Parts => Object.hasOwn(parts, name);

export function propertiesOf(item: Item, around: Surroundings): Property[] {
  // `Object.entries` keeps the order in which the keys were written, and that becomes the order on
  // the page. Keys that are no parts, such as `name` or `when`, drop out here, as does a part that
  // is explicitly undefined. An empty string is not dropped and still reaches its converter.
  const written = Object.entries(item)
    .filter(([name, value]) => isPart(name) && value !== undefined)
    .flatMap(([name, value]) => (parts[name as keyof Parts] as Part<unknown>)(value, item, around));
  return around.time ? [timeframe(around.time), ...written] : written;
}

/**
 * Taken from the converters, so the names can't drift apart from what `propertiesOf` accepts.
 */
export const partNames = Object.keys(parts);

/** What is worth sending on when somebody shares an entry. */
export const isShared = ({ type }: Property) =>
  ['timeframe', 'text', 'text_html', 'address', 'audio', 'video', 'website'].includes(type);
