// End-to-end test of taking the attendance of a group's event.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { eventsOf } from '@/server/hmt/events/state';
import { openGroup } from './support/module';
import { pressUnhurried } from './support/press';
import { openLighthouse } from './support/savedPhone';

test('a leader says who came to an event', async t => {
  const opened = await openLighthouse(t);
  const { app, page, server } = opened;
  const press = (name: string | RegExp) =>
    pressUnhurried(app.getByRole('button', { name, exact: true }).last());
  const due = app.getByRole('button', { name: /Attendance Needed/ });

  await openGroup(opened, 'Breakwater Table');
  await app
    .getByRole('button', { name: /Attendance/ })
    .filter({ hasText: '3' })
    .click();

  await due.first().click();
  await press('Take Attendance');
  await app.getByRole('switch').click();
  await app.getByRole('checkbox', { name: /Miriam Corkum/ }).click();
  await app.getByText('13', { exact: true }).last().waitFor();
  // Tabbing past the search leaves the list in place.
  const visitors = app.getByRole('textbox', { name: 'Number Of Visitors' });
  await app.getByRole('button', { name: 'Back', exact: true }).last().press('Tab');
  await page.keyboard.press('Tab');
  assert.equal(await visitors.evaluate(field => field === document.activeElement), true);
  await visitors.fill('2');
  await press('done');
  await app.getByText('15', { exact: true }).last().waitFor();
  await press('Event Notes');
  await app.getByRole('textbox', { name: 'Event Notes' }).fill('There was soup for everybody.');
  await press('done');
  // Both the app's stack and the module's would leave the form.
  await app.getByRole('tab', { name: 'Join in' }).click();
  await app.getByText('Discard Changes?').waitFor();
  await press('Cancel');
  await press('save');
  await due.nth(2).waitFor({ state: 'detached' });
  await press('Back');
  await app
    .getByRole('button', { name: /Attendance/ })
    .filter({ hasText: '2' })
    .waitFor();

  const church = server.world.hmt.churches.get('lighthouse')!;
  const reports = [...eventsOf(church).events].flatMap(event => [...event.reports.values()]);
  const saved = reports.find(({ notes }) => notes === 'There was soup for everybody.');
  assert.deepEqual([saved?.status, saved?.visitors, saved?.attendees.size], ['MET', 2, 13]);
  assert.deepEqual(server.world.recorder.wrongCalls, []);
});
