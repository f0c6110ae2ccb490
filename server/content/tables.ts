// The tables of a content file.

export type Value = string | number | null;
/**
 * The type ties no column to a table: a misspelt column, or a text in an integer column, still
 * compiles. Whoever builds a row has to keep to the columns and types listed in `tables`.
 */
export type Row = Record<string, Value>;

/** Columns by table, each with its type. */
export const tables = {
  settings: { id: 'text', val: 'text', val_type: 'text', enabled: 'integer' },
  campus: { uuid: 'text', name: 'text', description: 'text', position: 'integer', giving_link: 'text' },
  containers: {
    uuid: 'text',
    name: 'text',
    icon: 'text',
    template: 'text',
    images: 'text',
    type: 'text',
    nav_action: 'text',
    child_item_count: 'integer',
    child_container_count: 'integer',
    campus: 'text',
    is_feed: 'integer',
    related_content_on: 'integer',
    related_content_title: 'text',
    giving_link: 'text',
    url: 'text',
  },
  container_children: { parent: 'text', child: 'text', type: 'text', position: 'integer' },
  items: {
    uuid: 'text',
    name: 'text',
    icon: 'text',
    template: 'text',
    type: 'text',
    images: 'text',
    subtitle: 'text',
    feed_guid: 'text',
    last_touched: 'text',
  },
  item_properties: {
    uuid: 'text',
    item: 'text',
    type: 'text',
    position: 'integer',
    header: 'text',
    icon: 'text',
    bos: 'text',
    actions: 'text',
    hide: 'integer',
    action_bar: 'integer',
    action_bar_dup: 'integer',
  },
  events: { uuid: 'text', parent: 'text', start_time: 'integer', end_time: 'integer', all_day: 'integer' },
  places: { uuid: 'text', parent: 'text', latitude: 'real', longitude: 'real' },
  push_category: { uuid: 'text', name: 'text', position: 'integer' },
  search_items: { parent: 'text', item: 'text', name: 'text', bos: 'text', campus: 'text' },
  cards: {
    uuid: 'text',
    item: 'text',
    title: 'text',
    preferred_card_type: 'text',
    published_time: 'integer',
    subtitle: 'text',
    summary: 'text',
    featured: 'integer',
    featured_label: 'text',
    video_url: 'text',
    audio_url: 'text',
    tab_name: 'text',
    call_to_action_text: 'text',
    show_properties: 'text',
  },
  cards_by_campus: { card_uuid: 'text', campus_uuid: 'text', position: 'integer' },
} as const;

/**
 * Derived from the keys of `tables`, so a table that is added there joins this union by itself.
 */
export type Table = keyof typeof tables;
/**
 * Each table has to be present, with an empty list when it has no rows. After a table is added to
 * `tables`, code that builds a complete literal of this type stops compiling until it supplies the
 * new one.
 */
export type Rows = Record<Table, Row[]>;

/**
 * `Object.keys` is typed as returning plain strings, hence the cast. The names come in the order
 * in which `tables` declares them, from `settings` to `cards_by_campus`, so moving a table there
 * also changes the order of any loop over this list.
 */
export const tableNames = Object.keys(tables) as Table[];

/** What a press waits for is found without reading a whole table. */
export const indices: [table: Table, ...columns: string[]][] = [
  ['containers', 'uuid'],
  ['container_children', 'parent', 'position'],
  ['container_children', 'child'],
  ['items', 'uuid'],
  ['items', 'feed_guid'],
  ['item_properties', 'item', 'position'],
  ['events', 'parent', 'start_time'],
  ['events', 'uuid'],
  ['places', 'parent'],
  ['search_items', 'parent'],
];
