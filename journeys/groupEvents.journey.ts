// End-to-end test of groups' events, on a phone in another time zone than the church.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { DateTime } from 'luxon';
import { eventsOf } from '@/server/hmt/events/state';
import { connectToLighthouse } from './support/church';
import { openApp } from './support/open';
import { signIn } from './support/signIn';

test('a member finds an event in the group’s calendar and signs up with its form', async t => {
  const opened = await openApp(t, { timezoneId: 'Asia/Kolkata' });
  const { app, server } = opened;
  const press = (name: string | RegExp) => app.getByRole('button', { name, exact: true }).last().click();
  const form = app.frameLocator('iframe');
  const cover = app.getByTestId('formCover');

  await connectToLighthouse(opened);
  await app.getByRole('tab', { name: 'Join in' }).click();
  await app.getByText('My turns on the rota').click();
  await press(/^sign in to access/i);
  await signIn(opened);
  await press('Back');
  await app.getByText('Find and join a group').click();
  await app.getByText('Harbour Voices').click();
  await press('Calendar');

  const church = server.world.hmt.churches.get('lighthouse')!;
  const { series } = [...eventsOf(church).events].find(({ name }) => name === 'Singing day')!;
  const { month, day } = DateTime.fromISO(series.start);
  const isInNextMonth = month !== DateTime.now().setZone('Asia/Kolkata').month;
  if (isInNextMonth)
    await app
      .getByRole('button', { name: /, \d events?$/ })
      .first()
      .press('ArrowRight');
  await app.getByRole('button', { name: new RegExp(`^Saturday, \\w+ ${day}, `) }).click();
  const singingDay = app.getByRole('button', { name: /Singing day/ });
  await singingDay.waitFor();
  assert.match(await singingDay.innerText(), /Saturday, 10:00 AM/);
  await singingDay.click();
  await press('register');
  await form.getByText('You sign up as Hannah Marsh.').waitFor();
  await cover.waitFor({ state: 'detached' });
  await form.getByRole('button', { name: 'Cancel' }).click();
  await cover.waitFor({ state: 'detached' });
  await press('register');
  await form.getByText('You sign up as Hannah Marsh.').waitFor();
  await cover.waitFor({ state: 'detached' });
  await form.getByRole('button', { name: 'Register' }).click();
  await app.getByRole('button', { name: 'GOING', exact: true }).waitFor();
  assert.deepEqual(server.world.recorder.wrongCalls, []);
});
