// End-to-end tests of a leader's work in a group: a comment with a photo, a need that somebody else coordinates, and a
// comment that the end of the sign-in interrupts.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { eventually, readSettled } from './support/expect';
import { openGroup } from './support/module';
import { cropperIn } from './support/pictures';
import { pressUnhurried } from './support/press';
import { openLighthouse } from './support/savedPhone';
import { signIn } from './support/signIn';

test('a leader answers with a photo, and asks for chairs', async t => {
  const opened = await openLighthouse(t);
  const { app, server } = opened;
  const press = (name: string | RegExp) => pressUnhurried(app.getByRole('button', { name }).last());
  const fill = (name: string, text: string) => app.getByRole('textbox', { name }).last().fill(text);

  await app.getByRole('tab', { name: 'Join in' }).click();
  await app.getByText('Find and join a group').click();
  await press('Find a group');
  await press(/Breakwater Table/);
  await press(/^sign in to join/i);
  await signIn(opened);

  await press(/Messages/);
  await press(/Who brings what/);
  // It opens at the newest comment, which would take back an earlier scroll.
  await readSettled(() => app.getByText('The stove is on from six.').last().boundingBox());
  // Previous comments don't move those that are being read.
  const oldest = app.getByText('What kind of soup?');
  await app.getByTestId('loadPrevious').scrollIntoViewIfNeeded();
  const place = await readSettled(() => oldest.boundingBox());
  await press('Load Previous Comments');
  await app.getByTestId('loadPrevious').waitFor({ state: 'detached' });
  await eventually(() => oldest.boundingBox(), place);

  await fill('Comment...', 'Still hot');
  await press('Add a photo');
  await press('Choose from library...');
  await press('Harbour in summer');
  await cropperIn(app).getByRole('button', { name: 'Choose' }).click();
  await app.getByRole('img', { name: 'photo 1' }).waitFor();
  await press('Send');
  const photo = app.getByRole('img', { name: 'Attached picture' });
  await photo.waitFor();
  assert.match((await photo.getAttribute('src'))!, /\/hmt\/lighthouse\/files\//);
  await press('Back');
  await press('Back');

  await press('Needs');
  await press('New need');
  await fill('Title', 'Chairs for Monday');
  await fill('Item Name', 'Stool');
  await press('Hannah Marsh');
  await press('Beth Langille');
  await press('Save');
  await app.getByText('0/1 ITEMS TAKEN').waitFor();
  await app.getByText('Beth Langille').last().waitFor();
  await press('Assign Someone');
  await press('Miriam Corkum');
  await app.getByText('1/1 ITEMS TAKEN').waitFor();
  assert.deepEqual(server.world.recorder.wrongCalls, []);
});

test('a comment that no token is good for is there again after the next sign-in', async t => {
  const opened = await openLighthouse(t);
  const { app, page, server } = opened;
  const press = (name: string | RegExp) => pressUnhurried(app.getByRole('button', { name }).last());
  const comment = app.getByRole('textbox', { name: 'Comment...' }).last();
  async function openThread() {
    await openGroup(opened, 'Breakwater Table');
    await press(/Messages/);
    await press(/Who brings what/);
  }

  await openThread();
  await comment.fill('Still hot');
  // A token that was received just before isn't renewed.
  await page.clock.setSystemTime(Date.now() + 60_000);
  const { identity, hmt } = server.world;
  identity.secret = 'another';
  for (const { signIns } of hmt.churches.values()) {
    signIns.access.clear();
    signIns.refresh.clear();
  }
  await press('Send');
  await app.getByText("You're now signed out").waitFor();
  await press('Back');

  await openThread();
  assert.equal(await comment.inputValue(), 'Still hot');
});
