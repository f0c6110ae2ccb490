// Sources of the icon shapes: our own SVG sheets, falling back to the open-source icon set.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import signsOfLines from './signsOfLines.json';

export type Form = 'outline' | 'filled';

const linesAlone = new Set(signsOfLines);

/** The drawings of a sheet by name: each is one path in a square of 256 units. */
export function readSheet(name: string): Map<string, string> {
  const sheet = readFileSync(join(__dirname, 'own', `${name}.svg`), 'utf8');
  return new Map(
    [...sheet.matchAll(/<path id="([^"]+)"[^>]* d="([^"]+)"/g)].map(([, id, path]) => [id!, path!]),
  );
}

const ownDrawings = { outline: readSheet('outline'), filled: readSheet('filled') };

/** The set's filled crosses, arrows and letters are white on a black square; the bold ones are what fits here. */
const weightOf = (drawing: string, form: Form) => {
  if (form === 'outline') return 'regular';
  return linesAlone.has(drawing) ? 'bold' : 'fill';
};

export function pathOf(drawing: string, form: Form): string {
  const own = ownDrawings[form].get(drawing);
  if (own) return own;
  const weight = weightOf(drawing, form);
  const file = weight === 'regular' ? drawing : `${drawing}-${weight}`;
  const picture = readFileSync(require.resolve(`@phosphor-icons/core/${weight}/${file}.svg`), 'utf8');
  return [...picture.matchAll(/<path d="([^"]+)"/g)].map(([, path]) => path).join('');
}
