// Converts lightweight markup to the HTML that the app renders.
import type { Addresses } from './addresses';

/** The ampersand comes first here, and last on the way back. */
const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

export const escapeHtml = (text: string) => text.replace(/[&<>"]/g, sign => entities[sign]!);

/** The words of such HTML, without its tags. */
export const wordsOfHtml = (html: string) =>
  Object.entries(entities)
    .reverse()
    .reduce(
      (text, [sign, entity]) => text.replaceAll(entity, sign),
      html.replace(/<\/p>/g, '\n').replace(/<[^>]*>/g, ''),
    )
    .trim();

const inline = (text: string) =>
  escapeHtml(text)
    .replace(/\*\*(.+?)\*\*/g, '<strong class="bold">$1</strong>')
    .replace(/(^|[\s(])_(.+?)_(?=$|[\s).,;:!?])/g, '$1<em class="italic">$2</em>');

const listItems = (lines: string[], mark: RegExp) =>
  lines.map(line => `<li class="list_item"><p>${inline(line.replace(mark, ''))}</p></li>`).join('');

function block(text: string): string {
  const lines = text.split('\n').map(line => line.trim());
  const [, marks, heading] = /^(#{1,3}) (.*)$/.exec(lines[0]!) ?? [];
  if (marks) {
    const rest = lines.slice(1).join('\n');
    return `<h${marks.length}>${inline(heading!)}</h${marks.length}>${rest && block(rest)}`;
  }
  if (lines.every(line => line.startsWith('- '))) return `<ul>${listItems(lines, /^- /)}</ul>`;
  if (lines.every(line => /^\d+\. /.test(line))) return `<ol>${listItems(lines, /^\d+\. /)}</ol>`;
  if (lines.every(line => line.startsWith('>'))) {
    return `<blockquote class="blockquote">${inline(lines.map(line => line.replace(/^> ?/, '')).join(' '))}</blockquote>`;
  }
  return `<p>${inline(lines.join(' '))}</p>`;
}

const blocks = (text: string) => text.trim().split(/\n\s*\n/);

const linkMarkup = /\[([^\]]+)\]\(((?:https?:|mailto:|\/)[^\s)]+)\)/g;

/** Links to other sites get the target "_blank", which makes the app open them outside. */
export const articleHtml = (text: string, addresses: Addresses) =>
  blocks(text)
    .map(block)
    .join('')
    .replace(linkMarkup, (_, label: string, url: string) => {
      const target = url.startsWith('http') ? '_blank' : '_self';
      return `<a class="link" href="${addresses.link(url)}" target="${target}" rel="noopener noreferrer">${label}</a>`;
    });

/** The same words without any marks. */
export const plainWords = (text: string) =>
  blocks(text)
    .map(it =>
      it
        .replace(/^\s*(#{1,3}|-|>|\d+\.) /gm, '')
        .replace(/\[([^\]]+)\]\([^)]+\)/g, '$1')
        .replace(/\*\*/g, '')
        .replace(/(^|[\s(])_(.+?)_/g, '$1$2')
        .replace(/\s*\n\s*/g, ' ')
        .trim(),
    )
    .join('\n\n');

/** Each [word] in brackets becomes a blank; `blankId` names the blanks. */
export const fillInHtml = (text: string, blankId: (place: number) => string) => {
  let place = 0;
  return blocks(text)
    .map(it => `<p>${escapeHtml(it.replace(/\s*\n\s*/g, ' '))}</p>`)
    .join('')
    .replace(/\[([^\]]+)\]/g, (_, word) => `<span class="blankify" id="${blankId(place++)}">${word}</span>`);
};
