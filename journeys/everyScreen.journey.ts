// End-to-end test that opens everything in the demo's largest church: each list, each kind of item and each route. What
// there is to open is read from the church's content and from the app's own navigators.
import assert from 'node:assert/strict';
import { describe, type TestContext, test } from 'node:test';
import Database from 'better-sqlite3';
import { HMTContainers } from '@/app/navigation/names';
import {
  calendarPermission,
  cameraPermission,
  contactsPermission,
  locationPermission,
  notificationPermission,
} from '@/platform/simulated/state';
import { publishedFile } from '@/server/content/demoChurches';
import { createExplorer, prepareReader } from './support/explore';
import { openLighthouse } from './support/savedPhone';
import { signIn } from './support/signIn';

const content = new Database(publishedFile('lighthouse', '1', { now: new Date() })!, { readonly: true });

const linkTo = (container: unknown) => `content/container/${container}`;

const findContainers = (type: string) =>
  content.prepare('select uuid from containers where type = ?').pluck().all(type).map(linkTo);

/** The lists and screens that people of the campus can get to from the tabs. */
const reachable = `with recursive reachable(id) as (
  select child from container_children where parent = '*'
  union
  select child from container_children join reachable on parent = id join containers on child = uuid
    where campus is null or campus = ?
)`;

const findReachable = (campus: string) =>
  content
    .prepare(
      `${reachable} select id from reachable where id not in (select child from container_children where parent = '*')`,
    )
    .pluck()
    .all(campus)
    .map(linkTo);

/** One of those that have the same parts, such as a recording and a text. */
const findItemOfEachKind = (campus: string) =>
  content
    .prepare(
      `${reachable} select parent, child, (select group_concat(distinct type) from item_properties where item = child) parts
       from container_children join reachable on parent = id where type = 'item' group by parts`,
    )
    .all(campus)
    .map(row => {
      const { parent, child } = row as { parent: string; child: string };
      return `${linkTo(parent)}/item/${child}`;
    });

/** What ends the visit, or takes away what later screens show. */
const avoided =
  /^(back|close|cancel|sign out|close profile|leave group|accept all|decline|(remove|delete) .*)$/i;

const allPermissions = [
  calendarPermission,
  cameraPermission,
  contactsPermission,
  locationPermission,
  notificationPermission,
];

async function openWithExplorer(t: TestContext, isInside: (container: string) => boolean) {
  const opened = await openLighthouse(t, { timezoneId: 'America/Halifax' });
  const { app, page, phone, server } = opened;
  // A token that runs out is renewed, but the browser reports the refused call as an error.
  server.world.switches.tokenLife = 3600;
  await prepareReader(opened);
  await page.reload();
  await phone('answer', {
    permissions: Object.fromEntries(allPermissions.map(name => [name, true])),
    place: { latitude: 44.1538, longitude: -64.5527 },
  });
  await app.getByRole('tab', { name: 'Home' }).waitFor();
  const tabs = await app.getByRole('tab').allInnerTexts();
  return {
    ...opened,
    ...(await createExplorer(opened, {
      isInside,
      avoided: name => avoided.test(name) || tabs.includes(name),
    })),
  };
}

async function openAsHannah(t: TestContext, isInside: (container: string) => boolean) {
  const opened = await openWithExplorer(t, isInside);
  await opened.app.getByRole('button', { name: 'Profile', exact: true }).click();
  await opened.app.getByText('Sign in to edit your profile').click();
  await signIn(opened);
  return opened;
}

describe('every screen opens', { concurrency: 3 }, () => {
  for (const type of HMTContainers) {
    const [link] = findContainers(type);
    if (!link) continue;
    test(`of ${type}`, async t => {
      const { explore, openOtherRoutes } = await openAsHannah(t, container => container === type);
      await explore(link);
      await openOtherRoutes(link);
    });
  }

  test('around the profile', async t => {
    const { explore, openOtherRoutes } = await openAsHannah(t, container => container === '');
    const starts = [{ message_uuid: 'message-7' }, 'static/ProfileScreen'];
    // First all that presses lead to, since a route such as a gift's needs what the press hands to it.
    for (const start of starts) await explore(start);
    for (const start of starts) await openOtherRoutes(start);
  });

  test('of the content', async t => {
    const { app, visit } = await openWithExplorer(t, () => false);
    const visited = new Set<string>();
    const campuses = content.prepare('select name, uuid from campus').all() as {
      name: string;
      uuid: string;
    }[];
    for (const { name, uuid } of campuses) {
      await visit(findContainers('select_campus')[0]!);
      await app.getByRole('checkbox', { name }).click();
      await app.getByRole('tab', { name: 'Home', selected: true }).waitFor();
      for (const link of [...findReachable(uuid), ...findItemOfEachKind(uuid)]) {
        if (visited.has(link)) continue;
        visited.add(link);
        const { text } = await visit(link);
        assert.doesNotMatch(text, /that content is not currently available/, link);
      }
    }
  });
});
