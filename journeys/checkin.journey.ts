// End-to-end test of check-in: a family gets its places, shows its barcode at church, and is in.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { pressUnhurried } from './support/press';
import { openLighthouse } from './support/savedPhone';
import { signIn } from './support/signIn';

test('a family checks in on the phone, and is let in by its barcode', async t => {
  const opened = await openLighthouse(t);
  const { app, phone, server } = opened;
  // At every even hour, other gatherings take the place of those that the family has chosen.
  server.world.now.setMinutes(15);
  const press = (name: string | RegExp) => pressUnhurried(app.getByRole('button', { name }).last());
  const row = (name: string | RegExp) => app.getByRole('checkbox', { name }).first();
  const announcement = app.getByText('A word from Abby Zwicker');

  await app.getByRole('tab', { name: 'Join in' }).click();
  await app.getByText('Check in the children').click();
  await press(/^sign in to access/i);
  await signIn(opened);
  await press('Skip');

  await press(/Ivy Marsh/);
  for (const name of [/Paper boats.*Room Full/, /Behind the glass.*Ratio Hold/]) {
    assert.equal(await row(name).getAttribute('aria-disabled'), 'true');
  }
  await row(/Stories in the Dory/).click();
  await announcement.waitFor();
  await press('Okay');
  await announcement.waitFor({ state: 'detached' });
  await press('Done');
  await press(/Jonah Marsh/);
  await row(/Stories in the Dory/).click();
  await press('Done');
  await press(/Hannah Marsh/);
  await row(/Open Church/).click();
  await press('Done');
  await press('next');

  // Daniel can't get text messages yet.
  await row(/Missing Carrier/).click();
  await press(/Carrier/);
  await app.getByRole('radio').first().click();
  await press('Save');
  await row(/Missing Carrier/).waitFor({ state: 'detached' });
  await row(/Daniel Marsh/).click();
  await press('next');
  await app.getByText('1 Successful Instant Check-In').waitFor();
  await app.getByText(/^FID:\d+$/).waitFor();

  await phone('hmt', 'scan-barcode');
  await phone('background');
  await phone('foreground');
  await app.getByText('Success!').waitFor();
  await press(/Ivy Marsh/);
  await app.getByText('Use this barcode to quickly check out.').waitFor();
  await press('Done');
  await press('create new check-in');
  await press(/Ivy Marsh/);
  await row(/Stories in the Dory/).click();
  await app.getByText('Ivy Marsh is currently already checked in to an event during this time.').waitFor();
  assert.deepEqual(server.world.recorder.wrongCalls, []);
});
