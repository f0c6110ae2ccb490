// End-to-end test of two volunteers who ask each other to take over: a swap, and a replacement that is declined first.
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';
import { DateTime } from 'luxon';
import type { RunningServer } from '@/server/startServer';
import { connectToLighthouse } from './support/church';
import { drag } from './support/drag';
import { openRota } from './support/module';
import { openApp } from './support/open';
import { pressUnhurried } from './support/press';

/** The present, or the day before: on a Sunday, the first turn that is offered for a swap is another one. */
function notOnSunday(): Date {
  const now = DateTime.now().setZone('America/Halifax');
  return now.minus({ days: now.weekday === 7 ? 1 : 0 }).toJSDate();
}

async function openRotaOf(t: TestContext, number: string, sharedServer?: RunningServer) {
  const opened = await openApp(t, {
    timezoneId: 'America/Halifax',
    server: sharedServer,
    now: notOnSunday(),
  });
  const { app, server } = opened;
  const press = (name: string | RegExp) => pressUnhurried(app.getByRole('button', { name }).last());
  const row = (position: string) =>
    app.getByTestId(/^servingAssignment-\d[\d:]*$/).filter({ hasText: position });

  await connectToLighthouse(opened);
  await openRota(opened, number);
  return {
    app,
    server,
    press,
    row,
    /** Waits for the counts above the sections, such as "2 Accepted". */
    async sees(...counts: string[]) {
      for (const count of counts) await app.getByText(count, { exact: true }).waitFor();
    },
    /** Pulls the list down, from its top. A press on one of its last rows has scrolled it. */
    async refresh() {
      const list = app.getByTestId('servingAssignmentsList');
      // Rows that come into view are measured, which may move the list again.
      await list.evaluate(async it => {
        for (let framesAtTop = 0; framesAtTop < 5; framesAtTop++) {
          if (it.scrollTop > 0) framesAtTop = 0;
          it.scrollTo(0, 0);
          await new Promise(requestAnimationFrame);
        }
      });
      await drag(list, 0, 250);
    },
    /** From the list to "Can't Serve?". */
    async cannotServe(position: string) {
      await row(position).click();
      await press('decline');
    },
  };
}

test('two volunteers swap, and one takes over from the other when asked a second time', async t => {
  const hannah = await openRotaOf(t, '202 555 0101');
  await hannah.sees('4 Pending', '3 Accepted');
  const miriam = await openRotaOf(t, '202 555 0111', hannah.server);
  await miriam.sees('2 Accepted');

  await hannah.cannotServe('Coffee');
  await hannah.press('Swap With Someone');
  await hannah.app
    .getByRole('button', { name: /Sunday/ })
    .first()
    .click();
  await hannah.press('continue');
  await hannah.press('continue');
  await hannah.press('send');
  await hannah.row('Coffee').click();
  await hannah.app.getByText('Swap Pending').waitFor();
  await hannah.press('Close');

  await miriam.refresh();
  await miriam.row('Coffee').click();
  await miriam.app.getByTestId('destinationAssignment').getByText('Ramp').waitFor();
  await miriam.press('accept');
  await miriam.sees('2 Accepted');
  await miriam.row('Coffee').waitFor();
  await miriam.row('Ramp').waitFor({ state: 'detached' });
  await hannah.refresh();
  await hannah.row('Ramp').waitFor();

  async function askHannah() {
    await miriam.cannotServe('Tables');
    await miriam.press('Find A Replacement');
    await miriam.app.getByRole('switch', { name: /^Select All/ }).click();
    await miriam.app
      .getByRole('checkbox', { name: /Hannah Marsh/ })
      .first()
      .click();
    await miriam.press('continue');
    await miriam.app.getByText('Volunteer Selected').waitFor();
    await miriam.press('send');
    await hannah.refresh();
    await hannah.row('Tables').waitFor();
  }
  const seesLabel = async (label: string) => {
    await miriam.row('Tables').click();
    await miriam.app.getByText(label).waitFor();
    await miriam.press('Close');
  };

  await askHannah();
  await seesLabel('Replacement Pending');
  await drag(hannah.row('Tables'), -100, 0);
  await hannah.press('Decline');
  await hannah.row('Tables').waitFor({ state: 'detached' });
  await seesLabel('Pending Request');

  await askHannah();
  await hannah.row('Tables').click();
  await hannah.press('accept');
  await hannah.sees('4 Accepted');
  await miriam.refresh();
  await miriam.sees('1 Accepted');
  await miriam.row('Tables').waitFor({ state: 'detached' });
  assert.deepEqual(hannah.server.world.recorder.wrongCalls, []);
});
