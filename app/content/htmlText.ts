// Converts and sanitizes the HTML that churches write.
import { Parser } from 'htmlparser2';
import { capitalizeFirstLetterOnly } from '@/lib/capitalizeFirstLetterOnly';
import { stripDuplicateSpaceCharacters, truncateText } from './shortText';

export interface SanitizerConfig {
  allowedTags: string[];
}

const config: SanitizerConfig = { allowedTags: ['div', 'b', 'i', 'a', 'img', 'p', 'span'] };

/** Dropped with all that is in them. */
const unreadTags = ['script', 'style', 'head', 'title'];

/** Tags without an end. */
const emptyTags = ['area', 'base', 'br', 'col', 'embed', 'hr', 'img', 'input', 'link', 'meta', 'wbr'];

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
const escapeText = (text: string) => text.replace(/[&<>"]/g, character => escapes[character] ?? character);

const isSafe = (tag: string, name: string, value: string) =>
  name === 'class' || (name === 'href' && tag === 'a' && /^(https?|mailto|tel):/i.test(value));

const attributesOf = (tag: string, attributes: Record<string, string>): string =>
  Object.entries(attributes)
    .filter(([name, value]) => isSafe(tag, name, value))
    .map(([name, value]) => ` ${name}="${escapeText(value)}"`)
    .join('');

/** The text of all tags stays, but only the allowed tags themselves, with links to nothing but pages, mail and phones. */
function sanitize(html: string, { allowedTags } = config): string {
  let written = '';
  let unread = 0;
  const isKept = (tag: string) => unread === 0 && allowedTags.includes(tag);
  const parser = new Parser({
    onopentag(tag, attributes) {
      if (unreadTags.includes(tag)) unread += 1;
      if (isKept(tag)) written += `<${tag}${attributesOf(tag, attributes)}>`;
    },
    ontext(text) {
      if (unread === 0) written += escapeText(text);
    },
    onclosetag(tag) {
      if (isKept(tag) && !emptyTags.includes(tag)) written += `</${tag}>`;
      if (unreadTags.includes(tag)) unread -= 1;
    },
  });
  parser.end(html);
  return written;
}

/** What word processors leave in a text that is copied out of them. */
const wordProcessorRests =
  /<(?:style|o:DocumentProperties|w:WordDocument).*?(?:style|o:DocumentProperties|w:WordDocument).*?>/gis;

const blockTags =
  `address article aside blockquote dd div dl fieldset figcaption figure footer form h1 h2 h3 h4 h5 h6
  header hgroup li main nav ol output p pre section table tfoot ul`.split(/\s+/);

const lineEndingTags = ['br', 'hr', ...blockTags];

const lineEnds = new RegExp(`<(?:br|hr)(?: [^>]*)?>|</(?:${blockTags.join('|')})>`, 'g');

/** In this order: what was escaped twice is plain in the end. */
const references = Object.entries({
  '&amp;': '&',
  '&#39;': "'",
  '&quot;': '"',
  '&lt;': '<',
  '&gt;': '>',
  '&nbsp;': '',
  '&ndash;': '–',
  '&mdash;': '—',
  '&lsquo;': '‘',
  '&rsquo;': '’',
  '&ldquo;': '“',
  '&rdquo;': '”',
  '&euro;': '€',
  '&cent;': '¢',
  '&pound;': '£',
  '&yen;': '¥',
  '&copy;': '©',
  '&reg;': '®',
  '&trade;': '™',
  '&iexcl;': '¡',
  '&iquest;': '¿',
  '&deg;': '°',
  '&plusmn;': '±',
  '&sup1;': '¹',
  '&sup2;': '²',
  '&sup3;': '³',
  '&acute;': '´',
  '&para;': '¶',
  '&laquo;': '«',
  '&raquo;': '»',
  '&lsaquo;': '‹',
  '&rsaquo;': '›',
  '&frac14;': '¼',
  '&frac12;': '½',
  '&frac34;': '¾',
});

function stripHtml(html?: string | null, configuration = config): string {
  if (!html) return '';
  const text = sanitize(html, { allowedTags: [...configuration.allowedTags, ...lineEndingTags] })
    .replace(wordProcessorRests, '')
    .replace(lineEnds, '\n')
    .replace(/<.*?>/g, '');
  return references
    .reduce((result, [reference, character]) => result.replaceAll(reference, character), text)
    .trim();
}

export const htmlTextUtils = {
  config,
  sanitize,
  stripHtml,
  truncateText,
  capitalizeFirstLetterOnly,
  stripDuplicateSpaceCharacters,
};
