import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { alternateFontFamily, charMap, charMapHex, charNumberMap, fontFamily } from './glyphs';
import { outlineIn } from './outlines';
import { streamlineOutlines } from './streamlineOutlines';
import uiOutlines from './tables/ui-icons.json';

const namesOf = (isUi: boolean) =>
  charNumberMap.map(([name]) => name).filter(name => name.startsWith('ui-') === isUi);

test.each([
  ['bin-1', 'E000', '\uE000'],
  ['magnifier', 'E01F', '\uE01F'],
  ['folder-add', 'E290', '\uE290'],
  ['cross', 'E306', '\uE306'],
  ['custom-more', 'E66A', '\uE66A'],
  ['custom-youtube', 'E679', '\uE679'],
  ['custom-linkedin', 'E684', '\uE684'],
  ['ui-add', '0061', 'a'],
  ['ui-events-filled', '007A', 'z'],
  ['ui-notifications', '0031', '1'],
  ['ui-exclamation-big', '0037', '7'],
  ['custom-tovik', undefined, undefined],
  ['constructor', undefined, undefined],
  ['__proto__', undefined, undefined],
])('%s has the key %s and the character %s', (name, key, character) => {
  expect(charMapHex.get(name)).toBe(key);
  expect(charMap.get(name)).toBe(character);
});

test('every name occurs once and has an outline in each table it belongs to', () => {
  expect(charNumberMap).toHaveLength(1702);
  expect(charMap.size).toBe(1702);
  const tables = [streamlineOutlines[fontFamily], streamlineOutlines[alternateFontFamily]];
  const without = [
    ...namesOf(false).filter(name => !tables.every(table => outlineIn(table, charMapHex.get(name)))),
    ...namesOf(true).filter(name => !outlineIn(uiOutlines, charMapHex.get(name))),
  ];
  expect(without).toEqual([]);
});

const formsOf = (name: string) =>
  [fontFamily, alternateFontFamily].map(family =>
    outlineIn(streamlineOutlines[family as typeof fontFamily], charMapHex.get(name)),
  );

test('every filled icon differs from its outline', () => {
  const alike = namesOf(false).filter(name => {
    const [outline, filled] = formsOf(name);
    return outline === filled;
  });
  expect(alike).toEqual([]);
});

test('the icons are what `npm run icons` makes', () => {
  const make = join(__dirname, 'make', 'make.ts');
  execFileSync(process.execPath, ['--import', 'tsx', make, '--check'], { stdio: 'pipe' });
}, 60_000);
