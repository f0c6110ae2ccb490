// `npm run icons`: generates the path tables and the five icon fonts. With --check it writes nothing and
// fails if the committed files are out of date.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { charNumberMap as assetGlyphs } from '@/app/design/icons/assetGlyphs';
import { charNumberMap, keyOf } from '@/app/design/icons/glyphs';
import { type Form, pathOf, readSheet } from './drawings';
import drawings from './drawings.json';
import { type Glyph, makeFont } from './font';
import { inWholeUnits } from './pathData';

interface Family {
  name: string;
  square: number;
  glyphs: Glyph[];
}

const drawingOf: Record<string, string> = drawings;

function family(
  name: string,
  square: number,
  isMember: (glyph: string) => boolean,
  formOf: (glyph: string) => Form,
) {
  const glyphs = charNumberMap
    .filter(([glyph]) => isMember(glyph))
    .map(([glyph, codePoint]) => {
      const path = pathOf(drawingOf[glyph]!, formOf(glyph));
      return { name: glyph, codePoint, path: inWholeUnits(path, square / 256) };
    });
  return { name, square, glyphs };
}

const isUi = (glyph: string) => glyph.startsWith('ui-');
const isFilledUi = (glyph: string) => glyph.endsWith('-filled') || glyph === 'ui-clear-input';

function phoneFamily(phone: string): Family {
  const sheet = readSheet(phone);
  const glyphs = assetGlyphs.flatMap(([name, codePoint]) => {
    const path = sheet.get(name);
    return path ? [{ name, codePoint, path: inWholeUnits(path, 2) }] : [];
  });
  return { name: `asset-${phone}`, square: 512, glyphs };
}

const families: Family[] = [
  family(
    'streamline-outline',
    512,
    glyph => !isUi(glyph),
    () => 'outline',
  ),
  family(
    'streamline-filled',
    512,
    glyph => !isUi(glyph),
    () => 'filled',
  ),
  family('ui-icons', 1024, isUi, glyph => (isFilledUi(glyph) ? 'filled' : 'outline')),
  phoneFamily('ios'),
  phoneFamily('android'),
];

/** Outlines by key. A drawing is written once: glyphs that share it name the first key that has it. */
function tableOf({ glyphs }: Family): string {
  const firstKeys = new Map<string, string>();
  const rows = glyphs.map(({ codePoint, path }) => {
    const key = keyOf(codePoint);
    const firstKey = firstKeys.get(path);
    if (!firstKey) firstKeys.set(path, key);
    return [key, firstKey ?? path];
  });
  // By hand, since an object puts keys that look like numbers first.
  return `{\n${rows.map(([key, value]) => `  "${key}": "${value}"`).join(',\n')}\n}\n`;
}

async function make() {
  const isCheck = process.argv.includes('--check');
  const stale: string[] = [];
  for (const each of families) {
    const files = {
      [`tables/${each.name}.json`]: Buffer.from(tableOf(each)),
      [`fonts/${each.name}.ttf`]: Buffer.from(await makeFont(each.name, each.square, each.glyphs)),
    };
    for (const [name, content] of Object.entries(files)) {
      const file = join(__dirname, '..', name);
      if (existsSync(file) && readFileSync(file).equals(content)) continue;
      stale.push(name);
      if (!isCheck) writeFileSync(file, content);
    }
  }
  console.log(
    stale.length ? `${isCheck ? 'Not as made' : 'Written'}: ${stale.join(', ')}` : 'All icons are as made.',
  );
  if (isCheck && stale.length) process.exitCode = 1;
}

make();
