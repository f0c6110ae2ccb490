// The types that the app needs of its settings. Each row declares a type of its own, which may be another.
type Check = (value: unknown) => boolean;

const isText: Check = value => typeof value === 'string';
const isCount: Check = value => typeof value === 'number' && value > 0 && Number.isFinite(value);

const textKeys = [
  'app.application.giving_link',
  'app.application.uuid',
  'app.branded_header_url',
  'app.branded_header_url.dark',
  'app.brandmark_url',
  'app.home_screen_placeholder_url',
  'app.name.display',
  'aws.app.id',
  'places.uom',
  'ui.background.color',
  'ui.color.indicator',
  'ui.color.primary',
  'ui.color.primary.dark',
  'ui.color.search.bar',
  'ui.color.search.tint',
  'ui.color.separator',
  'ui.color.tab',
  'ui.color.tab.inactive',
  'ui.color.tab.tint',
  'ui.color.tab.tint.dark',
  'ui.dhs.tab.icon',
  'ui.dhs.tab.label',
  'ui.font',
  'ui.select.campus.title',
  'ui.titlebar.color',
  'ui.titlebar.font.color',
  'ui.titlebar.font.color.dark',
  'ui.titlebar.home_title',
  'ui.titlebar.theme',
];

/** By key. A setting that isn't listed, such as a switch, may have any value. */
export const settingChecks: ReadonlyMap<string, Check> = new Map([
  ...textKeys.map(key => [key, isText] as const),
  ['listview.section.size', isCount],
  ['ui.events.day.start', Number.isFinite],
]);
