// Routes of the mobile API: churches, device registrations, messages and polls, and versions.
import { type Context, Hono } from 'hono';
import { campusesOf } from '@/server/content/audiences';
import type { World } from '@/server/world';
import { type Check, checkBody, isListOf, isOneOf, isOptional, isText, WrongCall } from '@/server/wrongCall';
import { churchRecord, findById, findByKeyword, findByName } from './churches';
import { messagesOf, pageOf } from './messages';
import type { DeviceRecord, PollAnswerRecord } from './state';
import { announced, storePage } from './versions';

/**
 * Addresses in the answers start with the host that the caller used, so a phone that reaches the
 * server by another name than the panel gets links that it can open.
 */
const originOf = (c: Context) => new URL(c.req.url).origin;

const unknown = (c: Context, code: string, message: string) => c.json({ code, message }, 404);

/**
 * `Number('')` would be 0, so an empty text is turned into undefined, which gives NaN and fails.
 * "44" passes, "Infinity" doesn't.
 */
const isDecimal: Check = value => isText(value) && Number.isFinite(Number(value || undefined));
const isOrder = isOneOf('ascending', 'descending');
const isDeviceType = isOneOf('android', 'ios');

/**
 * A body that isn't JSON becomes undefined and is judged by `checkBody` like one with wrong
 * members. The type `Body` is merely asserted, so `members` has to cover the fields that the
 * caller uses.
 */
async function readBody<Body>(c: Context, members: Record<string, Check>): Promise<Body> {
  const body = await c.req.json().catch(() => undefined);
  checkBody(body, members);
  return body;
}

/**
 * The world is asked for anew in each request instead of being kept, so the handlers follow it if
 * it is replaced.
 */
export function mobileRoutes(world: () => World) {
  const routes = new Hono();

  const tell = (c: Context, church: ReturnType<typeof findById>, code: string) =>
    church ? c.json(churchRecord(church, world(), originOf(c))) : unknown(c, code, 'There is no such church');

  routes.get('/mobile/tenant/:id/shell/:shell', c => tell(c, findById(c.req.param('id')), 'TenantNotFound'));
  // A keyword of blanks arrives as an empty path segment, which `:keyword` doesn't match.
  for (const segment of [':keyword', '']) {
    const lookUp = (c: Context) => tell(c, findByKeyword(c.req.param('keyword') ?? ''), 'KeywordNotFound');
    routes.get(`/mobile/tenant/keyword/${segment}/shell/:shell`, lookUp);
    // Version 2 differs from the older path by requiring `multiTenantAppId`.
    routes.get(`/mobile/v2/tenant/keyword/${segment}/shell/:shell`, c => {
      checkBody(c.req.query(), { multiTenantAppId: isText }, 'query');
      return lookUp(c);
    });
  }
  routes.get('/mobile/v2/tenant/search/shell/:shell', c => {
    const asked = c.req.query();
    // One coordinate makes both required: with `latitude=44` alone, the missing longitude fails as
    // a decimal.
    const isDegree = 'latitude' in asked || 'longitude' in asked ? isDecimal : isOptional(isText);
    const members = { query: isText, latitude: isDegree, longitude: isDegree, multiTenantAppId: isText };
    checkBody(asked, members, 'query');
    return c.json(findByName(asked.query!).map(church => churchRecord(church, world(), originOf(c))));
  });
  routes.get('/mobile/fingerprint/:id/complete', c => {
    checkBody(c.req.query(), { reason: isText }, 'query');
    return c.json({});
  });

  // A church's own calls. A device that has left one is unknown to it again.
  const ofChurch = '/mobile/application/:church';
  // `as const` keeps the literal path as the type, from which Hono derives the names of the
  // parameters.
  const device = `${ofChurch}/device/:device` as const;
  // Runs before the routes below, which may therefore use the result of `findById` with `!`.
  routes.use(`${ofChurch}/*`, (c, next) =>
    findById(c.req.param('church'))
      ? next()
      : Promise.resolve(unknown(c, 'TenantNotFound', 'There is no such church')),
  );
  // Merges new facts into the record, or starts one. A device that has sent its token and then its
  // campus keeps both; a field sent again is replaced.
  const remember = (c: Context, facts: DeviceRecord) => {
    const { devices } = world().mobile;
    const key = `${c.req.param('church')}/${c.req.param('device')}`;
    devices.set(key, { ...devices.get(key), ...facts });
    return c.json({});
  };

  routes.post(device, async c =>
    remember(c, await readBody(c, { push_token: isText, device_type: isDeviceType })),
  );
  routes.post(`${device}/push_category`, async c =>
    remember(c, await readBody(c, { push_categories: isListOf(isText), device_type: isDeviceType })),
  );
  routes.put(`${device}/register_campus`, async c => {
    const { campus } = await readBody<{ campus: string }>(c, { campus: isText });
    const isKnown = campusesOf(findById(c.req.param('church'))!).some(({ uuid }) => uuid === campus);
    return isKnown ? remember(c, { campus }) : unknown(c, 'CampusNotFound', 'There is no such campus');
  });
  // Removes the registration alone. The device's poll answers are in another map and stay.
  routes.delete(device, c => {
    const { church, device } = c.req.param();
    world().mobile.devices.delete(`${church}/${device}`);
    return c.json({});
  });

  // Built anew for each call, so that answers and messages that have come in since are included.
  const messages = (c: Context) => messagesOf(findById(c.req.param('church')!)!, world(), originOf(c));

  routes.post(`${device}/answer`, async c => {
    // Refuses before the body is read, so nothing is stored.
    if (world().switches.areAnswersRefused) return c.json({ message: 'The answer was refused' }, 500);
    const members = {
      question: isText,
      option: isText,
      response: isOptional(isText),
      user: isOptional(isText),
    };
    const answer = await readBody<PollAnswerRecord>(c, members);
    const polls = messages(c).map(({ body_type_object }) => body_type_object);
    // Messages without a poll have no `body_type_object`, hence the optional access. The option
    // must belong to the question found, not just to some poll.
    const poll = polls.find(it => it?.question.uuid === answer.question);
    if (!poll?.options?.some(({ uuid }) => uuid === answer.option)) {
      return unknown(c, 'QuestionNotFound', 'There is no such question, or it has no such answer');
    }
    // A second answer from the same device overwrites the first. The key can do without the church
    // because churches share no question uuids.
    world().mobile.answers.set(`${c.req.param('device')}/${answer.question}`, answer);
    return c.json({});
  });
  routes.get(`${ofChurch}/message/:uuid`, c => {
    const message = messages(c).find(({ uuid }) => uuid === c.req.param('uuid'));
    return message ? c.json(message) : unknown(c, 'MessageNotFound', 'There is no such message');
  });
  routes.get(`${ofChurch}/message/:since/limit/:limit/order/:order`, c => {
    const { since, limit, order } = c.req.param();
    const all = messages(c);
    checkBody(
      { since, limit, order, version: c.req.header('accept-version') },
      {
        since: value => !Number.isNaN(Date.parse(since)) || all.some(({ uuid }) => uuid === value),
        // Accepts whole numbers from 1 up: "20" passes, while "0", "020" and "-5" don't.
        limit: value => /^[1-9]\d*$/.test(String(value)),
        order: isOrder,
        version: isOneOf('2'),
      },
      'page',
    );
    const { switches } = world();
    if (switches.messages === 'cacheInvalid') {
      // Reset at once, so that just one page declares the earlier ones outdated and the next call
      // is answered normally.
      switches.messages = null;
      // 8.64e15 milliseconds is the latest time that a Date can hold. Going down from there begins
      // with the newest message, whatever start and order were asked for; the limit is kept.
      const newest = { since: new Date(8.64e15).toISOString(), limit: Number(limit), order: 'descending' };
      return c.json({ ...pageOf(all, newest), cache_invalid: true });
    }
    const page = pageOf(all, { since, limit: Number(limit), order });
    const [first, ...others] = page.messages;
    // An empty page has no message to spoil and is sent as it is.
    if (switches.messages !== 'brokenRecord' || !first) return c.json(page);
    return c.json({ ...page, messages: [{ ...first, title: { text: first.title } }, ...others] });
  });

  routes.get('/mobile/v2/application/:app/version/:version/shell/:shell/build/:build', c => {
    const { version, shell } = c.req.param();
    return c.json(announced(world().switches, { origin: originOf(c), version, shell }));
  });
  // The name "missing" makes a failed download possible: announcing it as the bundle version leads
  // the phone here.
  routes.get('/mobile/bundles/:os/:name', c =>
    c.req.param('name') === 'missing'
      ? unknown(c, 'BundleNotFound', 'There is no such bundle')
      : c.text('// The phone starts the script that it has, under this name.\n'),
  );
  routes.get('/mobile/store', c => c.html(storePage(world().switches)));

  // Has to stay behind the other routes. Hono tries handlers in the order in which they were
  // added, so further up this would reject calls that a later route answers.
  routes.all('/mobile/*', c => {
    throw new WrongCall(`Nothing answers ${c.req.method} ${c.req.path}`);
  });

  return routes;
}
