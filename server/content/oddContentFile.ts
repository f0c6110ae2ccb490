// A content file with every known kind of malformed data. The bad rows are in a tab of their own, so the rest
// must render normally.
import { pryingBlanksHtml, pryingHtml } from '@/server/sites/pryingPage';
import { type ContentFileOptions, contentFile } from './contentFile';
import { type Church, event, events, list, page, place, places } from './source';
import type { Row, Rows } from './tables';

const oddNames = [
  `It's "100 %" _true_ 👩‍👩‍👧 é`,
  `Robert'); DROP TABLE items; --`,
  'On and on '.repeat(2 ** 20 / 10),
];

const roundabout = list('Back to the start', {}, []);

const oddities = list('Odd things', { icon: 'question-mark', corner: 'search' }, [
  ...oddNames.map(name => page(name, { text: name })),
  page('Garbled', { picture: 'harbour-fog', text: 'Nothing of this is JSON.', share: true }),
  page('Prying page', {
    article: { 'As rich text': 'Tries to reach the app.' },
    fillIn: 'Tries to reach the [app].',
    webPage: { 'As a web page': '/sites/lighthouse/prying' },
  }),
  events('Odd dates', {}, [
    event('A date', 'in 3 days 10:00', {}),
    event('Some day', 'in 3 days 10:00', {}),
    event('Without an end', 'in 3 days 10:00', {}),
  ]),
  places('Odd places', {}, [
    place('On the map', { at: [44.65, -63.57] }),
    place('Up north', { at: [44.65, -63.57] }),
  ]),
  roundabout,
]);

export function oddContentFile(church: Church, options: ContentFileOptions): Buffer {
  const change = (rows: Rows) => {
    addPryingScripts(rows, options.origin ?? '');
    damage(rows);
  };
  const file = contentFile({ ...church, tabs: [...church.tabs, oddities] }, { ...options, change });
  // The two bytes say that changes are written ahead into a second file, which nobody publishes.
  return file.fill(2, 18, 20);
}

const named = (table: Row[], name: string) => table.find(row => row.name === name)!;

/** The source format escapes all HTML, so the scripts are written into the rows. */
function addPryingScripts(rows: Rows, origin: string) {
  const { uuid } = named(rows.items, 'Prying page');
  for (const [type, data] of Object.entries({
    text_html: pryingHtml(origin),
    blankify: pryingBlanksHtml(origin),
  })) {
    const property = rows.item_properties.find(row => row.item === uuid && row.type === type)!;
    property.bos = JSON.stringify({ ...JSON.parse(String(property.bos)), data });
  }
}

function damage(rows: Rows) {
  const of = (table: Row[], item: string) => table.find(row => row.uuid === named(rows.items, item).uuid)!;

  const garbled = named(rows.items, 'Garbled');
  garbled.images = '[{"sqr":';
  for (const property of rows.item_properties.filter(({ item }) => item === garbled.uuid)) {
    Object.assign(property, { bos: 'Nothing of this is JSON.', actions: 'click' });
  }
  of(rows.events, 'Some day').start_time = 'some day';
  of(rows.events, 'Without an end').end_time = null;
  of(rows.places, 'Up north').latitude = 'north';

  const top = named(rows.containers, oddities.name);
  const end = named(rows.containers, roundabout.name);
  rows.container_children.push({ parent: end.uuid!, child: top.uuid!, type: 'container', position: 0 });
  end.child_container_count = 1;

  // In each table, a row that nobody could ask for.
  rows.container_children.push({ parent: top.uuid!, child: null, type: 'item', position: 99 });
  for (const table of Object.values(rows)) {
    if (table[0]?.uuid) table.push({ ...table[0], uuid: null });
  }
  rows.settings.push({ id: null, val: 'nobody', val_type: 'string', enabled: 1 });
  for (const id of ['__proto__', 'constructor']) {
    rows.settings.push({ id, val: `the church's ${id}`, val_type: 'string', enabled: 1 });
  }
}
