// Renders a church's content as one plain HTML page, for inspecting its content file.
import { html, raw } from 'hono/html';
import { propertyHtml } from './propertyHtml';
import { type ReadCard, type ReadChurch, type ReadItem, type ReadList, readChurch } from './readChurch';
import { screens } from './words';

/**
 * Reads the content file back into a church and renders it from the outside in: header, campuses,
 * cards, then one section for each tab. Lists and their contents call each other, so nesting goes
 * as deep as the file does, with closed details elements keeping it short on screen. The `html`
 * template escapes the values put into it, and finished pieces pass through unchanged; the
 * stylesheet is the one part inserted raw. The result may be a promise, so callers have to await
 * it.
 */
type Html = ReturnType<typeof html>;

/** Longer lists would make a page that no browser shows in good time. */
const longest = 60;

export function churchPage(file: Buffer, now: Date): Html {
  // The limit is handed to the reader, so that long lists are cut before any HTML is made from
  // them.
  const church = readChurch(file, { now, longest });
  // A church without this setting gets an empty title and heading instead of the word "undefined".
  const name = church.settings['app.name.display'] ?? '';
  const picture = church.settings['app.home_screen_placeholder_url'];
  // The style goes in raw because browsers don't decode entities inside a style element: an
  // escaped quote or ">" would break its rules. The links in the navigation work because each
  // section carries its tab's uuid as id.
  return html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${name}</title>
        <style>${raw(look(church))}</style>
      </head>
      <body>
        <header>
          ${picture ? html`<img src="${picture}" alt="" />` : ''}
          <h1>${name}</h1>
          <nav aria-label="Tabs"><ul>${church.tabs.map(tab => html`<li><a href="#${tab.uuid}">${tab.name}</a></li>`)}</ul></nav>
        </header>
        <main>
          ${church.campuses.length ? html`<section><h2>Campuses</h2><dl>${church.campuses.map(campusHtml)}</dl></section>` : ''}
          ${church.cards.length ? html`<section><h2>Home screen</h2><ul class="cards">${church.cards.map(cardHtml)}</ul></section>` : ''}
          ${church.tabs.map(tab => html`<section id="${tab.uuid}"><h2>${tab.name}</h2>${campusNote(tab)}${insideHtml(tab)}</section>`)}
        </main>
      </body>
    </html>`;
}

/**
 * A bare pair of term and description, valid only inside the `dl` that the page puts around it.
 */
const campusHtml = ({ name, description }: ReadChurch['campuses'][number]) =>
  html`<dt>${name}</dt><dd>${description}</dd>`;

/**
 * Subtitle and summary are left out when empty, so no blank paragraph takes up space. The picture
 * has an empty alt text because the title beside it already says what the card is.
 */
const cardHtml = ({ title, subtitle, summary, pictures }: ReadCard) => html`
  <li>
    ${pictures ? html`<img src="${pictures.dhs}" alt="" loading="lazy" />` : ''}
    <h3>${title}</h3>
    ${subtitle ? html`<p class="under">${subtitle}</p>` : ''}
    ${summary ? html`<p>${summary}</p>` : ''}
  </li>`;

const campusNote = ({ campus }: ReadList) => (campus ? html`<p class="under">Only for ${campus}</p>` : '');

/**
 * Turns the table round, from word to type into type to word, so that a list's type can be looked
 * up. If two words had the same type, the later one would win.
 */
const appScreens: Record<string, string> = Object.fromEntries(
  Object.entries(screens).map(([word, type]) => [type, word]),
);

/**
 * Shared by tabs and nested lists, which is why it leaves the heading to its caller.
 */
function insideHtml(list: ReadList): Html | string {
  const screen = appScreens[list.type];
  // Such a list stands for a built-in screen, so this returns before any rows are made.
  if (screen) return html`<p class="under">A screen of the app: ${screen}</p>`;
  // The count covers the whole list, the children just those that were read: 75 and 60 give "and
  // 15 more". When nothing was cut, the line is omitted.
  const left = list.count - list.children.length;
  return html`
    ${list.pictures ? html`<img class="wide" src="${list.pictures.lmw}" alt="" loading="lazy" />` : ''}
    <ul class="rows">${list.children.map(child => (child.kind === 'list' ? listHtml(child) : itemHtml(child)))}</ul>
    ${left > 0 ? html`<p class="under">and ${left.toLocaleString('en')} more</p>` : ''}`;
}

/**
 * Calls `insideHtml`, which calls this again for lists within lists. Everything is rendered at
 * once, even what is still folded; only the pictures are left for the browser to load later. A
 * count of 0 isn't shown.
 */
const listHtml = (list: ReadList) => html`
  <li>
    <details>
      <summary>${thumb(list)}<span><strong>${list.name}</strong> ${list.count ? html`<small>${list.count}</small>` : ''}</span></summary>
      ${campusNote(list)}${insideHtml(list)}
    </details>
  </li>`;

/**
 * The start is compared with undefined, not tested for truth, because 0 is a valid time in
 * seconds.
 */
const itemHtml = (item: ReadItem) => html`
  <li>
    <details>
      <summary>
        ${thumb(item)}
        <span>
          <strong>${item.name}</strong>
          ${item.subtitle ? html`<br />${item.subtitle}` : ''}
          ${item.start === undefined ? '' : html`<br /><time>${timeText(item.start, item.allDay)}</time>`}
        </span>
      </summary>
      ${item.pictures ? html`<img class="wide" src="${item.pictures.lmw}" alt="" loading="lazy" />` : ''}
      ${item.properties.map(propertyHtml)}
    </details>
  </li>`;

/**
 * Gives an empty string without pictures, so the name simply moves to the left.
 */
const thumb = ({ pictures }: ReadList | ReadItem) =>
  pictures ? html`<img src="${pictures.sqr}" alt="" loading="lazy" />` : '';

/** All-day events are kept as midnight UTC. */
const timeText = (start: number, allDay = false) =>
  new Date(start * 1000).toLocaleString('en', {
    weekday: 'long',
    day: 'numeric',
    month: 'long',
    ...(allDay ? { timeZone: 'UTC' } : { hour: '2-digit', minute: '2-digit' }),
  });

/**
 * Accepts "#" and exactly six hex digits in either case; a missing value, "#fff" or a colour name
 * gives the fallback. This check matters because the result lands in the raw stylesheet, where
 * nothing escapes it.
 */
const colour = (value: string | undefined, otherwise: string) =>
  /^#[0-9a-f]{6}$/i.test(value ?? '') ? value : otherwise;

/**
 * Just the two main colours come from the church's settings, one for light and one for dark mode;
 * the rest is fixed. The browser's own marker on a summary is hidden, and the "›" drawn in its
 * place turns by 90 degrees while the element is open.
 */
const look = ({ settings }: ReadChurch) => `
  :root { color-scheme: light dark; --main: ${colour(settings['ui.color.primary'], '#1173BC')};
    --ink: #1c1c1e; --soft: #5f6368; --ground: #f4f4f6; --card: #fff; --line: #dcdce0; }
  @media (prefers-color-scheme: dark) { :root { --main: ${colour(settings['ui.color.tab.tint.dark'], '#8DB9DE')};
    --ink: #f2f2f4; --soft: #a9a9b0; --ground: #121214; --card: #1c1c1e; --line: #38383c; } }
  * { box-sizing: border-box; }
  body { margin: 0; background: var(--ground); color: var(--ink); font: 16px/1.5 system-ui, sans-serif; }
  header, main { max-width: 46rem; margin: auto; padding: 0 1rem; }
  header > img { width: 100%; aspect-ratio: 2; object-fit: cover; border-radius: 0 0 12px 12px; }
  h1 { margin: 1rem 0 .5rem; font-size: 2.2rem; line-height: 1.15; }
  h2 { margin: 2.5rem 0 .75rem; }
  h3 { margin: .75rem 1rem 0; }
  nav ul { display: flex; flex-wrap: wrap; gap: .25rem 1.25rem; margin: 0; padding: 0; list-style: none; }
  nav a { display: inline-block; padding: .6rem 0; }
  a { color: var(--main); }
  dt { font-weight: 600; }
  dd { margin: 0 0 .5rem; }
  .under, small, time { color: var(--soft); }
  .cards { display: grid; grid-template-columns: repeat(auto-fill, minmax(13rem, 1fr)); gap: 1rem; margin: 0; padding: 0; list-style: none; }
  .cards li { overflow: hidden; padding-bottom: .75rem; border-radius: 12px; background: var(--card); }
  .cards img { display: block; width: 100%; aspect-ratio: 4/3; object-fit: cover; }
  .cards p { margin: .25rem 1rem 0; }
  .rows { margin: 0; padding: 0; border-radius: 12px; background: var(--card); list-style: none; }
  .rows li + li { border-top: 1px solid var(--line); }
  .rows .rows { border: 1px solid var(--line); }
  details { padding: 0 1rem; }
  details[open] { padding-bottom: 1rem; }
  summary { display: flex; align-items: center; gap: .9rem; min-height: 3.5rem; padding: .5rem 0; cursor: pointer; }
  summary img { width: 3.5rem; height: 3.5rem; border-radius: 8px; object-fit: cover; }
  summary::after { content: '›'; margin-left: auto; color: var(--soft); font-size: 1.5rem; }
  details[open] > summary::after { transform: rotate(90deg); }
  summary::-webkit-details-marker { display: none; }
  .wide { display: block; width: 100%; margin: .25rem 0 1rem; border-radius: 12px; }
  .part { margin: .75rem 0; overflow-wrap: anywhere; white-space: pre-line; }
  .part b { display: block; color: var(--soft); font-size: .85rem; font-weight: 600; }
  .strip { display: flex; gap: .5rem; overflow-x: auto; }
  .strip img { width: 9rem; border-radius: 8px; }
`;
