// Renders one item property for the plain HTML page, with all content escaped.
import { html } from 'hono/html';
import { wordsOfHtml } from './article';
import type { ReadProperty } from './readChurch';

type Data = Record<string, unknown>;

/**
 * Only null and undefined become empty; 0 and false are written out.
 */
const text = (value: unknown) => (value === undefined || value === null ? '' : String(value));

const link = (address: unknown, label: unknown = address) =>
  /^(https?:\/\/|\/)/.test(text(address)) ? html`<a href="${text(address)}">${text(label)}</a>` : text(label);

const figures = ({ metrics }: Data) =>
  Object.values((metrics ?? {}) as Record<string, { value: string; title: string }>)
    .map(({ value, title }) => `${value} ${title}`)
    .join('\n');

/**
 * Returns strings, which the `html` template escapes when they are put in, or finished `html`,
 * which it leaves as it is. Types without an entry here, such as 'timeframe' and 'share', don't
 * appear on the page.
 */
const shown: Record<string, (data: Data) => unknown> = {
  text: ({ data }) => text(data),
  // Takes the plain words that were stored beside the HTML, because the HTML in `data` would show
  // up as escaped tags.
  text_html: data => text(data.text),
  blankify: ({ data }) => wordsOfHtml(text(data)),
  user_note: data => text(data.hint_text),
  default: ({ data }) => text(data),
  sms: data => text(data.body),
  address: ({ street, city, state, zip }) => [street, city, state, zip].filter(Boolean).join(', '),
  video: ({ url }) => link(url),
  audio: ({ url }) => link(url),
  website: ({ url, data }) => link(url, data),
  call_to_action: ({ url, data }) => link(url, data),
  give: ({ giving_link }) => link(giving_link),
  app_link: ({ ios_default_url, data }) => link(ios_default_url, data),
  key_metrics: figures,
  carousel: ({ images }) =>
    html`<span class="strip">${(images as string[]).map(image => html`<img src="${image}" alt="" loading="lazy" />`)}</span>`,
};

export function propertyHtml({ type, header, data }: ReadProperty) {
  const content = shown[type]?.(data);
  // Without content the header is left out as well, so no label stands alone.
  return content ? html`<p class="part"><b>${header}</b>${content}</p>` : '';
}
