import { getPrimaryColor, getTitleBarFontColor } from './colors';
import { type ContentSetting, getSetting, Settings } from './settings';
import { getIsProfileEnabled, setSettingOverride, settings, settingsInit } from './settingsSlice';

const row = (id: string, val: string | null, val_type = 'string', enabled = true): ContentSetting => ({
  id,
  val,
  val_type,
  enabled,
});

const of = (...rows: ContentSetting[]) => new Settings(new Map(rows.map(it => [it.id, it])));

test.each([
  ['number', '30px', 30],
  ['number', 'abc', Number.NaN],
  ['boolean', 'Yes', true],
  ['boolean', 'ON', true],
  ['boolean', 'no', false],
  ['object', '{"a":[1]}', { a: [1] }],
  ['date', '2001-01-01T00:00:00.000Z', 978307200],
  ['date', 'tomorrow', Number.NaN],
  ['colour', 'as it stands', 'as it stands'],
])('a %s "%s" reads as %j', (type, text, value) => {
  expect(of(row('key', text, type)).get('key')).toEqual(value);
});

test('an empty row gives way to the built-in one, with its own switch', () => {
  const church = of(row('ui.color.primary', '', 'string', false));
  expect(getSetting(church, 'ui.color.primary')).toBe('#1173BC');
});

test.each([
  ['ui.titlebar.home_title', '{"a":1}', 'object', 'the fallback'],
  ['ui.dhs.tab.label', 'Start', 'number', 'the fallback'],
  ['ui.select.campus.title', 'yes', 'boolean', 'Please select your campus'],
  ['ui.color.separator', '[', 'array', '#CCCCCC'],
  ['listview.section.size', 'many', 'number', 30],
  ['listview.section.size', 'many', 'string', 30],
  ['listview.section.size', '0', 'number', 30],
  ['listview.section.size', '12', 'number', 12],
])(
  '"%s" with "%s" as a %s reads as %j: a value of the wrong type counts as missing',
  (key, text, type, value) => {
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    expect(getSetting(of(row(key, text, type)), key, 'the fallback')).toBe(value);
    warn.mockRestore();
  },
);

test('white title text is for churches that switched theirs off', () => {
  expect(getTitleBarFontColor(of())).toBe('#1173BC');
  expect(getTitleBarFontColor(of(row('ui.titlebar.font.color', '#123456', 'string', false)))).toBe('#FFFFFF');
});

test.each([
  ['#1B7F5C', '#1B7F5C'],
  [' #1B7F5C ', '#1B7F5C'],
  ['1B7F5C', '#1b7f5c'],
  ['#F00', '#ff0000'],
  ['rgb(27, 127, 92)', '#1b7f5c'],
  ['Crimson', '#dc143c'],
])('the color "%s" is rendered as %s', (typed, color) => {
  const church = of(row('ui.color.primary', typed));
  expect(getPrimaryColor(church)).toBe(color);
  expect(church.get('ui.color.primary')).toBe(typed);
});

test.each(['constructor', '__proto__'])('"%s" is a key like any other', key => {
  expect(getSetting(of(), key, 'nothing')).toBe('nothing');
  expect(getSetting(of(row(key, 'something')), key)).toBe('something');
});

test('what is no JSON gives nothing and one warning', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const church = of(row('key', '{', 'object'));
  expect([church.get('key'), church.get('key')]).toEqual([undefined, undefined]);
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});

test('equal rows leave the slice as it is; a production build takes no overrides', () => {
  const rows = [row('app.profile.enabled', 'true', 'boolean')];
  const first = settings(undefined, settingsInit(rows));
  expect(getIsProfileEnabled({ settings: first } as never)).toBe(true);
  expect(settings(first, settingsInit([{ ...rows[0]! }]))).toBe(first);
  expect(settings(first, setSettingOverride('app.profile.enabled', false, true))).toBe(first);
});
