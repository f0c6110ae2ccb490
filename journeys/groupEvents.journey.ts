// End-to-end test of groups' events, on a phone in another time zone than the church.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { DateTime } from 'luxon';
import { eventsOf } from '@/server/hmt/events/state';
import { openGroup } from './support/module';
import type { Opened } from './support/open';
import { pressUnhurried } from './support/press';
import { openLighthouse } from './support/savedPhone';

/** The church's next Monday, which may have begun already where the phone is. */
const getNextMonday = () => DateTime.now().setZone('America/Halifax').startOf('week').plus({ weeks: 1 });

/** From the calendar's first page, which is the phone's present month. */
async function pressDay(app: Opened['app'], day: DateTime): Promise<void> {
  const days = app.getByRole('button', { name: /, \d events?$/ });
  const label = await days.first().getAttribute('aria-label');
  if (!label!.includes(day.toFormat('MMMM'))) await days.first().press('ArrowRight');
  await days.and(app.getByRole('button', { name: day.toFormat('EEEE, MMMM d,') })).click();
}

test('a leader moves an event and those after it by an hour', async t => {
  const opened = await openLighthouse(t, { timezoneId: 'Asia/Kolkata' });
  const { app, server } = opened;
  const press = (name: string | RegExp) =>
    pressUnhurried(app.getByRole('button', { name, exact: true }).last());

  await openGroup(opened, 'Breakwater Table');
  await press('Calendar');

  const monday = getNextMonday();
  await pressDay(app, monday);
  const walk = app.getByRole('button', { name: /Walk to the breakwater/ });
  const tile = walk.filter({ hasText: new RegExp(`${monday.toFormat('MMM')}\\s*${monday.day}\\D`, 'i') });
  await tile.click();
  await app.getByText('6:30 AM-7:15 AM').waitFor();

  await press('Manage event');
  await app.getByText('Edit Event').last().click();
  await press(/^Start Time/);
  await app.locator('input[type=time]').fill('07:30');
  await press('OK');
  await press('Save');
  await app.getByRole('radio', { name: 'This date & future dates' }).click();
  await press('Save');
  await app.getByText(/^Making changes to Walk to the breakwater/).waitFor();
  await press('Save');
  await app.getByText('7:30 AM-8:15 AM').waitFor();

  const church = server.world.hmt.churches.get('lighthouse')!;
  const walks = [...eventsOf(church).events].filter(({ name }) => name === 'Walk to the breakwater');
  assert.deepEqual(
    walks.map(({ series }) => [series.start.slice(11, 16), series.rule?.modifier]),
    [
      ['06:30', 'MO WE FR'],
      ['07:30', 'MO WE FR'],
    ],
  );
  assert.deepEqual(server.world.recorder.wrongCalls, []);
});

test('a member finds an event in the group’s calendar and signs up with its form', async t => {
  const opened = await openLighthouse(t, { timezoneId: 'Asia/Kolkata' });
  const { app, page, server } = opened;
  const press = (name: string | RegExp) =>
    pressUnhurried(app.getByRole('button', { name, exact: true }).last());
  const form = app.frameLocator('iframe');
  const cover = app.getByTestId('formCover');

  await openGroup(opened, 'Harbour Voices');
  await press('Calendar');

  const church = server.world.hmt.churches.get('lighthouse')!;
  const { series } = [...eventsOf(church).events].find(({ name }) => name === 'Singing day')!;
  await pressDay(app, DateTime.fromISO(series.start));
  const singingDay = app.getByRole('button', { name: /Singing day/ });
  await singingDay.waitFor();
  assert.match(await singingDay.innerText(), /Saturday, 10:00 AM/);
  await singingDay.click();
  await press('register');
  await form.getByText('You sign up as Hannah Marsh.').waitFor();
  await cover.waitFor({ state: 'detached' });
  // Past the button that closes the form.
  for (const key of ['Tab', 'Tab']) await page.keyboard.press(key);
  await form.locator('button:focus').filter({ hasText: 'Register' }).waitFor();
  await form.getByRole('button', { name: 'Cancel' }).click();
  await cover.waitFor({ state: 'detached' });
  await press('register');
  await form.getByText('You sign up as Hannah Marsh.').waitFor();
  await cover.waitFor({ state: 'detached' });
  // A double press. Chrome may lose keys after a frame that was pressed is gone.
  await form.getByRole('button', { name: 'Register' }).evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await app.getByRole('button', { name: 'GOING', exact: true }).waitFor();
  assert.deepEqual(server.world.recorder.wrongCalls, []);
});
