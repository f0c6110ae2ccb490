// End-to-end test of an item's page: opening it, a failed read, and a note while new content arrives or the app ends.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { expectText } from './support/expect';
import { openLighthouse } from './support/savedPhone';

const talk = 'The brother who stayed in the yard';

test('a talk that fails to load comes back, leads to its neighbours, and keeps a note through new content', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone, server } = opened;
  const button = (name: string | RegExp) => app.getByRole('button', { name });
  const itemPage = app.locator('[data-testid$="-item"]');
  await app.getByRole('tab', { name: 'Talks' }).click();
  await button('Room at the Table').click();
  await button(talk).waitFor();

  const failing = page.getByRole('switch', { name: 'Content reads fail' });
  await failing.check();
  await button(talk).click();
  await app.getByText("This page couldn't be loaded.").waitFor();
  await failing.uncheck();
  await button('Try again').click();
  await expectText(
    itemPage,
    talk,
    'Nora Comeau',
    'LISTEN',
    'SHARE',
    'You know this one.',
    'MORE FROM THE TABLE',
  );
  await itemPage.frameLocator('iframe').nth(1).getByText('he was angry').waitFor();

  const note = app.getByRole('textbox', { name: 'Notes' });
  // It takes no letters until it holds what is stored, which `fill` waits for.
  await note.fill('He stayed');
  server.world.switches = { ...server.world.switches, published: { lighthouse: '2' } };
  await phone('background');
  await phone('foreground');
  const refresh = button('Refresh');
  await refresh.waitFor();
  await note.click();
  await page.keyboard.press('End');
  await page.keyboard.type(' outside');
  // A mouse click would take the focus from the note, which saves it.
  await refresh.dispatchEvent('click');
  // The new content has another tab, so every screen is mounted again.
  await app.getByRole('tab', { name: 'Summer' }).waitFor();
  await note.filter({ hasText: 'He stayed outside' }).waitFor();

  await button('Five yoke of oxen').click();
  await app.getByRole('heading', { name: 'Five yoke of oxen' }).waitFor();
  await button('Back').click();
  await app.getByRole('heading', { name: talk }).waitFor();
  assert.equal(await note.inputValue(), 'He stayed outside');

  // Its box is still open when the app ends.
  const saved = page.waitForEvent('console', message => message.text().startsWith('Note saved'));
  await note.press('End');
  await page.keyboard.type(' in the dark');
  await saved;
  await page.reload();
  await app.getByRole('tab', { name: 'Talks' }).click();
  await button('Room at the Table').click();
  await button(talk).click();
  await note.filter({ hasText: 'He stayed outside in the dark' }).waitFor();
});
