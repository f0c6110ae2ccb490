import { parseHtml } from './parseHtml';

let last = { html: '', text: '' };

/** The text that an HTML text shows, without its formatting. The last result is kept for the next caller. */
export function convertHtmlToText(html: string): string {
  if (html !== last.html) {
    const lines = parseHtml(html).map(block =>
      'runs' in block ? block.runs.map(run => run.text).join('') : '',
    );
    last = { html, text: lines.join('\n').replace(/^\n+|\n+$/g, '') };
  }
  return last.text;
}

/** Counts no markup. */
export const countTextCharactersInHTML = (html: string): number => convertHtmlToText(html).length;
