import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { alternateFontFamily, findCharacter, findKey, fontFamily, listGlyphs, uiFontFamily } from './glyphs';
import { inWholeUnits } from './make/pathData';
import { allOutlines, outlineOf } from './outlines';

beforeAll(allOutlines.preload);

const namesOf = (isUi: boolean) =>
  listGlyphs()
    .map(([name]) => name)
    .filter(name => name.startsWith('ui-') === isUi);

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
  expect(findKey(name)).toBe(key);
  expect(findCharacter(name)).toBe(character);
});

test('every name occurs once and has an outline in each table it belongs to', () => {
  const names = listGlyphs().map(([name]) => name);
  expect(names).toHaveLength(1702);
  expect(new Set(names).size).toBe(1702);
  const without = [
    ...namesOf(false).filter(name => !formsOf(name).every(Boolean)),
    ...namesOf(true).filter(name => !outlineOf(name, uiFontFamily)),
  ];
  expect(without).toEqual([]);
});

const squareWithCross =
  'M208,32H48A16,16,0,0,0,32,48V208a16,16,0,0,0,16,16H208a16,16,0,0,0,16-16V48A16,16,0,0,0,208,32ZM90,90l76,76';

const formsOf = (name: string) => [outlineOf(name, fontFamily), outlineOf(name, alternateFontFamily)];

test('every filled icon differs from its outline', () => {
  const alike = namesOf(false).filter(name => {
    const [outline, filled] = formsOf(name);
    return outline === filled;
  });
  expect(alike).toEqual([]);
});

/** Whether a contour of straight sides and round corners fills most of the square, as a plate or a frame does. */
const hasPlate = (path = '', corners = 'a') =>
  [...path.matchAll(new RegExp(`M[\\d,]+((?:[hv${corners}][^a-z]+)+)z`, 'gi'))].some(([, sides = '']) =>
    ['h', 'v'].every(side => new RegExp(`${side}-?(2[5-9]|[34]\\d)\\d`).test(sides)),
  );

test('no sign of lines alone turns into a square when it is filled', () => {
  expect(hasPlate(inWholeUnits(squareWithCross, 2))).toBe(true);
  const squares = namesOf(false).filter(name => {
    const [outline, filled] = formsOf(name);
    return hasPlate(filled) && !hasPlate(outline, 'ac');
  });
  expect(squares).toEqual([]);
});

test('the icons are what `npm run icons` makes', () => {
  const make = join(__dirname, 'make', 'make.ts');
  const made = spawnSync(process.execPath, ['--import', 'tsx', make, '--check'], { encoding: 'utf8' });
  expect(made).toMatchObject({ stdout: 'All icons are as made.\n', status: 0 });
});
