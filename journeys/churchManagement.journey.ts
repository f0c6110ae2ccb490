// End-to-end test of the church-management module's sign-in: as a visitor, a member, a new user, and in another
// church.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { eventually } from './support/expect';
import { openLighthouse } from './support/savedPhone';
import { closeWelcome, signIn } from './support/signIn';

test('the module follows the user and the church', async t => {
  const opened = await openLighthouse(t);
  const { app, phone, server } = opened;
  const press = (name: string | RegExp) => app.getByRole('button', { name, exact: true }).click();
  const fill = (name: string, text: string) => app.getByRole('textbox', { name, exact: true }).fill(text);
  const openTab = (name: string) => app.getByRole('tab', { name }).click();
  const nobody = app.getByText('Create A Profile');
  const hannahsTurn = app.getByText('Coffee', { exact: true });
  const noRequests = app.getByText('You currently have no requests.');

  await openTab('Join in');
  await app.getByText('My turns on the rota').click();
  await nobody.waitFor();
  await press(/^sign in to access/i);
  await signIn(opened);
  await hannahsTurn.click();
  await press('decline');
  await app.getByText("Can't Serve?").waitFor();

  // The next user is new, so the service needs a moment to know them.
  await openTab('Home');
  await press('Profile');
  await closeWelcome(opened);
  // The popup has opened together with the profile's screen, which gets the focus all the same.
  await eventually(() => app.locator(':focus').getAttribute('role'), 'group');
  await press('Settings icon');
  await press('Sign out');
  await app.getByRole('button', { name: 'Sign out' }).waitFor({ state: 'detached' });
  await phone('back');
  await phone('back');
  // What Hannah left open is gone.
  await openTab('Join in');
  await nobody.waitFor();
  assert.equal(await app.getByText("Can't Serve?").count(), 0);
  await press(/^sign in to access/i);
  await signIn(opened, '202 555 0177');
  await fill('FIRST NAME', 'Ines');
  await fill('LAST NAME', 'Roth');
  await fill('EMAIL ADDRESS', 'ines@example.org');
  await press('CREATE YOUR ACCOUNT');
  await app.getByText('One moment...').waitFor();
  await noRequests.waitFor();
  assert.equal(await hannahsTurn.count(), 0);

  await phone('link', 'app://northgate');
  await press('Yes, continue');
  await press('Yes, it is');
  await press('DONE');
  await openTab('Groups');
  await app.getByText("You currently aren't in any groups").waitFor();
  await app.getByRole('button', { name: 'Profile', exact: true }).last().waitFor();
  assert.equal(await app.getByTestId('headerBackButton').count(), 0);
  await openTab('More');
  await app.getByText('My rota').click();
  await press(/^sign in to access/i);
  await signIn(opened);
  await openTab('Groups');
  await app.getByText('My Groups').waitFor();
  assert.equal(await app.getByText('Breakwater Table').count(), 0);
  assert.deepEqual(server.world.recorder.wrongCalls, []);
});
