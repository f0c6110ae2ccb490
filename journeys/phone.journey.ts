// End-to-end test of device behavior: external events, closing the app, and crash handling.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CrashReport } from '@/platform/crash/types';
import { connectToMeadow } from './support/church';
import { type Opened, openApp } from './support/open';
import { openLighthouse } from './support/savedPhone';

/** An app for a single church has its content from the start. */
async function openChurch(
  test: Parameters<typeof openApp>[0],
): Promise<Opened & { isThere(): Promise<void> }> {
  const opened = await openApp(test);
  // Else the phone's own question would lie over the app.
  await opened.phone('answer', { permissions: { 'android.permission.POST_NOTIFICATIONS': true } });
  await opened.phone('set', { isMultiTenant: false });
  const isThere = () => opened.app.getByText('Welcome to Lighthouse Church').waitFor();
  await isThere();
  return { ...opened, isThere };
}

test('a message that arrives asks to be read, and the back key leads out of the app', async t => {
  const { page, app, phone } = await openLighthouse(t);
  await phone('push', { message_uuid: 'message-7', background: false });
  const question = app.getByRole('alertdialog', { name: 'New Message' });
  await question.getByRole('button', { name: 'Ignore' }).click();
  await question.waitFor({ state: 'detached' });

  await phone('back');
  await page.getByRole('button', { name: 'Start again' }).click();
  await app.getByRole('tab', { name: 'Home' }).waitFor();
});

test('who comes back learns of a newer app, or gets a newer bundle', async t => {
  const { server, app, page, phone, isThere } = await openChurch(t);
  const { switches } = server.world;
  const comeBack = async () => {
    await phone('background');
    await phone('foreground');
  };
  const pressBesideAppVersion = (name: string) =>
    Promise.all([
      page.waitForResponse(reply => reply.request().method() === 'PUT' && reply.url().endsWith('/switches')),
      page.locator('form', { hasText: 'App version' }).getByRole('button', { name }).click(),
    ]);
  await pressBesideAppVersion('Announce');
  await comeBack();
  const store = page.context().waitForEvent('page');
  await app.getByRole('alertdialog', { name: 'Update Available' }).getByRole('button').click();
  await (await store).getByText('version 2.0.0').waitFor();

  await pressBesideAppVersion('Take back');
  const nextBundle = () => page.evaluate(() => window.phone.state.left.bundle);
  switches.bundle = { version: 'missing', forced: true };
  const refusal = page.waitForResponse('**/mobile/bundles/**');
  await comeBack();
  assert.equal((await refusal).status(), 404);
  assert.equal(await nextBundle(), undefined);

  switches.bundle = { version: 'bundle-2', forced: true };
  await app.locator('body').evaluate(it => it.setAttribute('data-old', ''));
  await comeBack();
  await app.locator('body:not([data-old])').waitFor({ state: 'attached' });
  await isThere();
  assert.equal(await nextBundle(), 'bundle-2');
});

test('the message for what the phone refuses depends on the network', async t => {
  const { app, phone } = await openApp(t);
  await connectToMeadow({ app, phone });
  await phone('answer', { refused: ['device'] });
  await phone('restart');
  await app.getByRole('dialog', { name: 'Unexpected error' }).waitFor();
  await phone('network', false);
  const modal = app.getByRole('dialog', { name: 'No internet connection' });
  await modal.getByRole('button', { name: 'OK' }).click();
  await modal.waitFor({ state: 'detached' });
});

test('a failure is reported, and one that stops the app leads to a way back', async t => {
  const { server, app, phone, isThere } = await openChurch(t);
  const arrived = async (message: string) => {
    const messages = () =>
      server.world.recorder.crashes.map(report => (report as CrashReport).Details.Error.Message);
    while (!messages().includes(message)) await new Promise(resolve => setTimeout(resolve, 20));
  };
  await phone('fail', 'uncaughtError');
  await arrived('An uncaught error from the panel');
  await isThere();

  await phone('fail', 'fatalError');
  await app.getByText('Sorry, something went wrong.').waitFor();
  await app.getByText(/^Device ID: [\da-f-]{36}$/).waitFor();
  await arrived('A fatal error from the panel');
  await app.getByRole('button', { name: 'RESTART' }).click();
  await isThere();
});
