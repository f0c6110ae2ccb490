// Shared steps of the journeys that open everything in the demo's largest church. What there is to open is read from the
// church's content and from the app's own navigators.
import type { TestContext } from 'node:test';
import Database from 'better-sqlite3';
import {
  calendarPermission,
  cameraPermission,
  contactsPermission,
  locationPermission,
  notificationPermission,
} from '@/platform/permissions/names';
import { publishedFile } from '@/server/content/demoChurches';
import { createExplorer, prepareReader } from './explore';
import type { Opened } from './open';
import { openLighthouse } from './savedPhone';
import { closeWelcome, signIn } from './signIn';

export const content = new Database(publishedFile('lighthouse', '1', { now: new Date() })!, {
  readonly: true,
});

export const linkTo = (container: unknown) => `content/container/${container}`;

export const findContainers = (type: string) =>
  content.prepare('select uuid from containers where type = ?').pluck().all(type).map(linkTo);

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

/** The explorer reports what happens after `prepare`. */
export async function openWithExplorer(
  t: TestContext,
  isInside: (container: string) => boolean,
  prepare?: (opened: Opened) => Promise<void>,
) {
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
  await prepare?.(opened);
  return {
    ...opened,
    ...(await createExplorer(opened, {
      isInside,
      avoided: name => avoided.test(name) || tabs.includes(name),
    })),
  };
}

export const openAsHannah = (t: TestContext, isInside: (container: string) => boolean) =>
  // The service may refuse a request that is still under way with the visitor's token.
  openWithExplorer(t, isInside, async opened => {
    await opened.app.getByRole('button', { name: 'Profile', exact: true }).click();
    await opened.app.getByText('Sign in to edit your profile').click();
    await signIn(opened);
    // It would cover the first screen while that is being explored.
    await closeWelcome(opened);
  });

/** Opens all of a church-management container, as a member. */
export async function exploreModule(t: TestContext, type: string): Promise<void> {
  const link = findContainers(type)[0]!;
  const { explore, openOtherRoutes } = await openAsHannah(t, container => container === type);
  await explore(link);
  await openOtherRoutes(link);
}
