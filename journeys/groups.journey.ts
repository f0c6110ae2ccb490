// End-to-end test of groups: a visitor finds one, signs in from it and joins. It is remembered after a restart.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { eventually } from './support/expect';
import { pressUnhurried } from './support/press';
import { openLighthouse } from './support/savedPhone';
import { signIn } from './support/signIn';
import { readStores } from './support/stores';

const tobias = '202 555 0102';

test('a visitor finds a group, signs in from it, and joins', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone, server } = opened;
  const press = (name: string | RegExp) => pressUnhurried(app.getByRole('button', { name }).last());
  const searchField = app.getByRole('textbox', { name: 'Search group name...' });

  const openSearch = async () => {
    await app.getByRole('tab', { name: 'Join in' }).click();
    await app.getByText('Find and join a group').click();
    await press('Find a group');
  };
  const find = async (name: string) => {
    await searchField.fill(name);
    // Its row moves up when the others leave.
    await app.getByText('1 RESULT', { exact: true }).waitFor();
    await press(new RegExp(name));
  };

  await openSearch();
  await app.getByText('13 RESULTS').waitFor();
  await find('Saturday Walkers');
  await press(/^sign in to join/i);
  await signIn(opened, tobias);
  await press('Agree and continue');
  await press(/^join group/i);
  await app.getByText("You're In! Welcome!").waitFor();
  await app.getByRole('button', { name: 'Messages' }).waitFor();
  await app.getByText('16 Members').waitFor();
  await press('Close');
  // The list was below that page when it mounted.
  await press('Cancel');
  await press('Back');
  await app
    .getByRole('button', { name: /Saturday Walkers/ })
    .last()
    .waitFor();
  await press('Find a group');

  await find('Chart Room Readers');
  await press(/^request to join/i);
  await app.getByRole('button', { name: /^cancel request/i }).waitFor();
  await press('Close');
  await find('The Boat Shed');
  await app.getByRole('button', { name: /^group is full/i }).waitFor();
  await press('Close');

  // A group is remembered once its screen has long been open, and then saved.
  const countSaved = async () => /individualGroups[^\]]+/.exec(await readStores(page))?.[0].split(',').length;
  await eventually(countSaved, 3);
  await phone('restart');
  await openSearch();
  await searchField.click();
  const viewed = app.getByRole('button', { name: /Walkers|Readers|Shed/ }).filter({ visible: true });
  await app.getByText('RECENTLY VIEWED').waitFor();
  await viewed.nth(2).waitFor();
  const names = await viewed.allInnerTexts();
  assert.deepEqual(names.map(text => text.split('\n')[0]).sort(), [
    'Chart Room Readers',
    'Saturday Walkers',
    'The Boat Shed',
  ]);
  assert.deepEqual(server.world.recorder.wrongCalls, []);
});
