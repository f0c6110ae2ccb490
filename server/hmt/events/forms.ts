// The page with which people sign up for an event, on the church's site. The app opens it by a magic link, which
// adds a ticket to its address: the page has no cookie and no token.
import { randomUUID } from 'node:crypto';
import { html, raw } from 'hono/html';
import { DateTime } from 'luxon';
import type { Church } from '@/server/hmt/church';
import { nameOf, type Person } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import type { Viewing } from '@/server/hmt/route';
import { demandPlaces, keepAnswer } from './guests';
import { eventActions } from './rights';
import type { SeriesOccurrence } from './series';
import { type Event, eventsOf, findOccurrence } from './state';

/** Completes the address that a magic link leads to. */
export function addTicket(church: Church, personId: number, address: string): string {
  const url = new URL(address);
  const { events, tickets } = eventsOf(church);
  // The pattern takes in the whole path, so one ending in `/forms/12` gives 12. Any other path
  // gives `Number(undefined)`, which is NaN, and the address goes back unchanged.
  const eventId = Number(/^\/hmt\/[^/]+\/forms\/(\d+)$/.exec(url.pathname)?.[1]);
  if (!events.get(eventId)) return address;
  const ticket = randomUUID();
  // The ticket stands for the person and the event together. `openForm` reads both from here,
  // because the page has nothing else that tells who is signing up.
  tickets.set(ticket, { personId, eventId });
  // `set` replaces a ticket that the address already holds, where `append` would leave two of
  // them.
  url.searchParams.set('ticket', ticket);
  return url.href;
}

/** The app listens to `HMT_PUB_SUB`. */
const script = `
const listeners = [];
window.HMT_PUB_SUB = {
  subscribe: (message, listener) => listeners.push([message, listener]),
  publish: message => listeners.forEach(([name, listener]) => name === message && listener()),
};
document.querySelector('[type=button]')?.addEventListener('click', () => HMT_PUB_SUB.publish('FORM_CANCELLED'));
// The second of two quick presses would find the ticket used.
document.querySelector('form')?.addEventListener('submit', ({ submitter }) => { submitter.disabled = true; });`;

const styles = `
  :root { color-scheme: light dark; }
  body { max-width: 520px; margin: 0 auto; padding: 32px 20px; font: 17px/1.5 system-ui, sans-serif; }
  h1 { margin: 0 0 4px; font-size: 26px; line-height: 1.2; }
  p { margin: 0 0 20px; }
  form { display: grid; gap: 12px; margin-top: 32px; }
  button { min-height: 48px; border: 1px solid #2F6F9F; border-radius: 6px; background: none; color: inherit; font: inherit; font-weight: 600; }
  [type=submit] { background: #2F6F9F; color: #FFF; }
`;

/**
 * Values put into the `html` template are escaped. The styles and the script go in with `raw`,
 * since a browser doesn't decode entities there and an escaped `=>` would break the script.
 * `no-store` keeps a page that holds a ticket out of caches.
 */
const page = (title: string, content: unknown, status = 200) =>
  new Response(
    String(html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>${raw(styles)}</style>
  </head>
  <body>
    <h1>${title}</h1>
    ${content}
    <script>${raw(script)}</script>
  </body>
</html>`),
    { status, headers: { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' } },
  );

const notice = (title: string, text: string, status: number) => page(title, html`<p>${text}</p>`, status);

const describeTime = ({ start, end }: SeriesOccurrence) => {
  // `setZone` keeps the offset written in the text. A start of 10:00 at +02:00 therefore reads
  // 10:00 AM, whatever the server's own zone is.
  const [from, to] = [start, end].map(it => DateTime.fromISO(it, { setZone: true, locale: 'en' }));
  return `${from!.toFormat('cccc, LLLL d, h:mm a')} to ${to!.toFormat('h:mm a')}`;
};

/**
 * Both `showForm` and `sendForm` pass through here, so sending checks the ticket afresh. It looks
 * the ticket up without using it up.
 */
function openForm(
  church: Church,
  eventId: number,
  ticket: string,
): { event: Event; person: Person } | undefined {
  const { events, tickets } = eventsOf(church);
  const found = tickets.get(ticket);
  // A ticket counts for its own event alone: one made for event 12 opens nothing under event 13.
  const event = found?.eventId === eventId ? events.get(eventId) : undefined;
  const person = found && church.people.get(found.personId);
  return event?.hasForm && person ? { event, person } : undefined;
}

/**
 * An unknown ticket, another event's ticket, an event without a form and a missing person all get
 * this same notice.
 */
const strange = () => notice('This form is closed', 'Open it again in the app.', 403);

export function showForm(church: Church, eventId: number, query: URLSearchParams): Response {
  const ticket = query.get('ticket') ?? '';
  const opened = openForm(church, eventId, ticket);
  if (!opened) return strange();
  const { event, person } = opened;
  // The form posts to an address without a query, so the ticket and `from` travel on as hidden
  // fields, where `sendForm` reads them.
  return page(
    event.name,
    html`<p>${describeTime(findOccurrence(church, event))}</p>
    <p>You sign up as ${nameOf(person)}.</p>
    <form method="post" action="/hmt/${church.keyword}/forms/${event.id}">
      <input type="hidden" name="ticket" value="${ticket}" />
      <input type="hidden" name="from" value="${query.get('from') ?? ''}" />
      <button type="submit">Register</button>
      <button type="button">Cancel</button>
    </form>`,
  );
}

/** Only addresses of this server are followed. */
function whereTo(from: string, origin: string): string {
  // A relative text is resolved against `origin` and stays here, but one that begins with two
  // slashes names another host and leads to the start page instead. `origin` has to be without a
  // path or a closing slash, as `URL.origin` is, or nothing would match.
  const isOurs = URL.canParse(from, origin) && new URL(from, origin).origin === origin;
  return isOurs ? new URL(from, origin).href : `${origin}/`;
}

export function sendForm(
  { church, origin }: Omit<Viewing, 'viewer'>,
  eventId: number,
  fields: URLSearchParams,
): Response {
  const ticket = fields.get('ticket') ?? '';
  const opened = openForm(church, eventId, ticket);
  if (!opened) return strange();
  const { event, person } = opened;
  // The person of the ticket becomes the viewer, so the rights below are judged as theirs.
  const viewing = { church, origin, viewer: person };
  if (!eventActions(viewing, event).canView.allowed) return strange();
  const answer = event.answers.get(person.id);
  // Somebody who is going with 3 places keeps 3. Everybody else gets 1, even if they answered
  // MAYBE with 4.
  const quantity = answer?.status === 'GOING' ? answer.quantity : 1;
  try {
    demandPlaces(viewing, event, quantity, answer);
  } catch (error) {
    // A refusal becomes a readable page here, while other errors pass on. The ticket is still
    // there afterwards.
    if (!(error instanceof Refusal)) throw error;
    return notice('All places are taken', 'The last one went a moment ago.', error.status);
  }
  // The order matters: the first two fields are defaults that an earlier answer overrides, and the
  // last two override that answer.
  keepAnswer(viewing, event, person, {
    comment: '',
    isInvited: false,
    ...answer,
    status: 'GOING',
    quantity,
  });
  // This comes after the answer is kept, so a refused attempt doesn't cost the ticket.
  eventsOf(church).tickets.delete(ticket);
  // Status 303 makes the browser fetch the next page with GET, so reloading that page doesn't send
  // the form again.
  return new Response(null, {
    status: 303,
    headers: { location: whereTo(fields.get('from') ?? '', origin) },
  });
}
