// The pages of the church's site that show a song with its chords.
import { html, raw } from 'hono/html';
import type { Church } from '@/server/hmt/church';
import { Refusal } from '@/server/hmt/refusal';
import { servingOf } from './state';

/**
 * `white-space: pre` keeps the space that ends a piece, which would otherwise vanish at the edge
 * of its flex item.
 */
const styles = `
  :root { color-scheme: light dark; }
  body { max-width: 640px; margin: 0 auto; padding: 32px 20px; font: 19px/1.3 Georgia, serif; }
  h1 { margin: 0; font-size: 26px; line-height: 1.2; }
  p { margin: 0 0 28px; }
  .line { display: flex; flex-wrap: wrap; align-items: flex-end; margin-bottom: 8px; }
  .line span { white-space: pre; }
  b { display: block; min-height: 1.3em; padding-right: 6px; color: light-dark(#236A9A, #7DBFE8); font: 600 15px/1.3 system-ui, sans-serif; }
`;

/** "[G]Come, thou [D]fount" shows each chord above the syllable that it belongs to. */
function lineHtml(line: string) {
  // Cuts before each "[" and after each space, so that lines can wrap between words: "[G]Come,
  // thou [D]fount" gives "[G]Come, ", "thou " and "[D]fount".
  const parts = line.split(/(?=\[)|(?<= )/).map(part => /^(?:\[(.*?)\])?(.*)$/.exec(part)!);
  // A piece without a chord still gets an empty `<b>`, whose minimum height stands in for the
  // chord's row.
  return html`<div class="line">${parts.map(([, chord = '', text]) => html`<span><b>${chord}</b>${text}</span>`)}</div>`;
}

export function showSongSheet(church: Church, name: string): Response {
  const sheet = servingOf(church).sheets.get(name);
  if (!sheet) throw new Refusal('NOT_FOUND', 'There is no such song');
  // An empty line separates verses, and a single line break the lines within one.
  const verses = sheet.text.split('\n\n').map(verse => verse.split('\n').map(lineHtml));
  // `html` escapes the title, authors and text. It returns a promise if a value in it is one,
  // which `String` would not await, so the values must stay synchronous.
  return new Response(
    String(html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${sheet.title}</title>
    <style>${raw(styles)}</style>
  </head>
  <body>
    <h1>${sheet.title}</h1>
    <p>${sheet.authors}</p>
    ${verses.map(lines => html`<section>${lines}</section><br />`)}
  </body>
</html>`),
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );
}
