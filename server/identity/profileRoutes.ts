// Routes for a member's own profile: its details, the verification email, the mobile number and the pictures.
import { randomUUID } from 'node:crypto';
import { type Context, Hono } from 'hono';
import type { World } from '@/server/world';
import {
  type Check,
  checkBody,
  hasOnly,
  isNumber,
  isOneOf,
  isOptional,
  isText,
  WrongCall,
} from '@/server/wrongCall';
import { sendVerificationEmail, setEmailAddress } from './emails';
import { faultsOf, isNumberRecord, type NumberRecord, refusedNumberMessage } from './numbers';
import { findByNumber, type Identity, type PictureKind, sessionLife } from './state';
import { sendSecurityCode } from './steps';
import { createUploadPath, withPictureUrls } from './storage';
import { spentToken, whoAsks } from './tokens';
import { isUserContext } from './userContext';

type Env = { Variables: { member: Identity } };

const isField = isOptional(value => value === null || isText(value));

const isMonth = isOneOf(
  'JANUARY',
  'FEBRUARY',
  'MARCH',
  'APRIL',
  'MAY',
  'JUNE',
  'JULY',
  'AUGUST',
  'SEPTEMBER',
  'OCTOBER',
  'NOVEMBER',
  'DECEMBER',
);

const detailsBody = {
  first_name: isField,
  last_name: isField,
  email_address: isField,
  birthday: isOptional(
    hasOnly({ day: isNumber, month: isMonth, year: year => year === null || isNumber(year) }),
  ),
  address: hasOnly({
    line_1: isField,
    line_2: isField,
    postcode: isField,
    country: isField,
    state: isField,
    city: isField,
  }),
  user_context: isUserContext,
};

async function readBody(c: Context<Env>, members: Record<string, Check>) {
  const body = await c.req.json().catch(() => undefined);
  checkBody(body, members);
  return body;
}

const replyWithProfile = (c: Context<Env>) => c.json(withPictureUrls(c.var.member.record, c.req.url));

const refuseNumber = (c: Context<Env>, reasons: string[]) =>
  c.json({ message: refusedNumberMessage, reasons }, 400);

const update = ({ record }: Identity, changes: Identity['record']) =>
  Object.assign(record, changes, { updated_at: new Date().toISOString() });

export function profileRoutes(world: () => World) {
  const routes = new Hono<Env>();

  function findFaults(mobile: NumberRecord, member: Identity): string[] {
    const owner = findByNumber(world().identity, mobile);
    return owner && owner !== member ? ['INVALID_MOBILE_NUMBER'] : faultsOf(mobile);
  }

  routes.use(async (c, next) => {
    const member = whoAsks(world().identity, c.req.header('authorization'));
    if (!member) return c.json(spentToken, 401);
    if (member.record.is_anonymous) return c.json({ message: 'An anonymous identity has no profile' }, 403);
    c.set('member', member);
    return next();
  });

  routes.get('/details', replyWithProfile);

  routes.put('/details', async c => {
    const { user_context: _, email_address, ...changes } = await readBody(c, detailsBody);
    update(c.var.member, changes);
    if (email_address !== undefined) setEmailAddress(world(), c.var.member, email_address);
    return replyWithProfile(c);
  });

  routes.post('/resend-verification-email', async c => {
    await readBody(c, { user_context: isUserContext });
    sendVerificationEmail(world(), c.var.member);
    return c.json({});
  });

  routes.post('/change-number/begin', async c => {
    const { mobile_number: mobile } = await readBody(c, { mobile_number: isNumberRecord });
    const { member } = c.var;
    const faults = findFaults(mobile, member);
    if (faults.length > 0) return refuseNumber(c, faults);
    const code = sendSecurityCode(world(), mobile);
    member.numberChange = { token: randomUUID(), mobile, code, begunAt: Date.now() };
    return c.json({ challenge_token: member.numberChange.token });
  });

  routes.post('/change-number/complete', async c => {
    const body = await readBody(c, {
      challenge_token: isText,
      confirm_code: isText,
      user_context: isOptional(isUserContext),
    });
    const { member } = c.var;
    const change = member.numberChange;
    // Never 401, which would make the app sign the user out.
    if (!change || change.token !== body.challenge_token || Date.now() - change.begunAt >= sessionLife) {
      return c.json({ message: 'The challenge is unknown or has expired' }, 400);
    }
    if (body.confirm_code !== change.code) {
      return c.json({ message: 'The code is wrong', reasons: ['INVALID_MOBILE_CODE'] }, 400);
    }
    // Somebody else may have taken the number since the code was sent.
    const faults = findFaults(change.mobile, member);
    if (faults.length > 0) return refuseNumber(c, faults);
    member.numberChange = undefined;
    update(member, { mobile_number: change.mobile });
    return replyWithProfile(c);
  });

  for (const kind of ['avatar', 'wallpaper'] satisfies PictureKind[]) {
    routes.get(`/upload-image/${kind}`, c =>
      c.json(new URL(createUploadPath(world().identity, c.var.member, kind), c.req.url).href),
    );
  }

  routes.all('*', c => {
    throw new WrongCall(`Nothing answers ${c.req.method} ${c.req.path}`);
  });

  return routes;
}
