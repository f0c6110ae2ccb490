// The template of every page of a church's web site.
import { html, raw } from 'hono/html';
import { Addresses } from '@/server/content/addresses';
import { articleHtml } from '@/server/content/article';
import type { Site, SitePage } from './source';

const styleSheet = ({ colour, accent }: Site) => `
  * { box-sizing: border-box; }
  body { margin: 0; background: #FBF8F1; color: #22303C; font: 17px/1.55 system-ui, sans-serif; }
  header, footer { background: ${colour}; color: #F3EDE0; }
  header div, main, nav, footer div { max-width: 680px; margin: 0 auto; padding: 0 20px; }
  header img { display: block; padding: 14px 0; box-sizing: content-box; }
  .hero { display: block; width: 100%; aspect-ratio: 16 / 9; max-height: 380px; object-fit: cover; }
  h1, h2 { color: ${colour}; font-family: Georgia, serif; line-height: 1.2; }
  h1 { margin: 24px 0 8px; font-size: 30px; }
  h2 { margin: 28px 0 8px; font-size: 21px; }
  a { color: ${colour}; text-decoration-color: ${accent}; text-decoration-thickness: 2px; text-underline-offset: 3px; }
  .lead { margin: 0; color: #4C5B68; font-size: 19px; }
  dl { margin: 22px 0; padding: 4px 16px 14px; border-left: 4px solid ${accent}; border-radius: 4px; background: #FFF; }
  dt { margin-top: 10px; color: #5A6874; font-size: 12px; font-weight: 600; letter-spacing: .08em; text-transform: uppercase; }
  dd { margin: 0; overflow-wrap: anywhere; }
  ol, article ul { padding-left: 22px; }
  li p { margin: 6px 0; }
  blockquote { margin: 22px 0; color: ${colour}; font: italic 19px/1.45 Georgia, serif; }
  nav ul { display: grid; grid-template-columns: repeat(auto-fill, minmax(260px, 1fr)); gap: 10px; margin: 14px 0 32px; padding: 0; list-style: none; }
  nav a { display: flex; align-items: center; gap: 14px; overflow: hidden; border-radius: 6px; background: #FFF; font-weight: 600; text-decoration: none; }
  footer { padding: 20px 0 28px; font-size: 14px; }
  footer p { margin: 4px 0; }
`;

export function pageHtml(site: Site, page: SitePage) {
  const addresses = new Addresses(site.keyword);
  const facts = Object.entries(page.facts).map(([name, value]) => html`<dt>${name}</dt><dd>${value}</dd>`);
  const menu = Object.entries(site.pages)
    .filter(([, other]) => other !== page)
    .map(
      ([path, { label, picture }]) =>
        html`<li><a href="/sites/${site.keyword}/${path}"><img src="${addresses.picture(picture).sqr}" alt="" width="64" height="64" loading="lazy" />${label}</a></li>`,
    );
  return html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${page.title} · ${site.name}</title>
    <style>${raw(styleSheet(site))}</style>
  </head>
  <body>
    <header><div><img src="${addresses.logo('logo-dark')}" alt="${site.name}" width="144" height="36" /></div></header>
    <img class="hero" src="${addresses.picture(page.picture).lmw}" alt="${page.alt}" />
    <main>
      <h1>${page.title}</h1>
      <p class="lead">${page.lead}</p>
      <dl>${facts}</dl>
      <article>${raw(articleHtml(page.article, addresses))}</article>
    </main>
    <nav aria-labelledby="more"><h2 id="more">More from ${site.name}</h2><ul>${menu}</ul></nav>
    <footer><div>${site.footer.map(line => html`<p>${line}</p>`)}</div></footer>
  </body>
</html>`;
}
