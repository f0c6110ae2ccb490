// End-to-end test of the church's content and the user's notes, in an app bundled with Lighthouse's content.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { expectText } from './support/expect';
import { chooseContent, openUnderMore, openWithContent, row } from './support/oneChurch';
import type { Opened } from './support/open';

const wayToTheNote = ['Our church', 'Sunday', 'Notes for next Sunday: a man in a tree'];

const noteBox = ({ app }: Opened) => app.getByRole('textbox', { name: 'Notes' });

async function readNote(opened: Opened): Promise<string> {
  // The box takes no letters until it holds what is stored.
  await opened.app.locator('textarea:read-write').waitFor();
  return noteBox(opened).inputValue();
}

/** Resolves when the note has been read back, and so its save has answered. */
async function writeNote(opened: Opened, text: string) {
  await noteBox(opened).fill(text);
  await opened.app.getByRole('button', { name: 'Save', exact: true }).click();
  await opened.phone('back');
  await noteBox(opened).waitFor({ state: 'detached' });
  await row(opened, wayToTheNote.at(-1)!).click();
  assert.equal(await readNote(opened), text);
}

test('a note outlives a reload and a killed browser, and the way to it is counted', async t => {
  const opened = await openWithContent(t, '1');
  await openUnderMore(opened, wayToTheNote);
  await writeNote(opened, 'The sycamore.');
  // The panel's lists are fetched once they are on the screen.
  await opened.page.getByRole('link', { name: 'Reports' }).click();
  await expectText(
    opened.page.getByRole('list', { name: 'Events' }),
    'ViewContainer Our church',
    'ViewContainer Sunday',
    `ViewItem ${wayToTheNote.join(' > ')}`,
  );

  await opened.page.reload();
  await openUnderMore(opened, wayToTheNote);
  assert.equal(await readNote(opened), 'The sycamore.');

  await writeNote(opened, 'The sycamore. I came down.');
  const next = await opened.kill();
  await openUnderMore(next, wayToTheNote);
  assert.equal(await readNote(next), 'The sycamore. I came down.');
});

test('a damaged file costs the rows that are damaged, and no file costs the notes', async t => {
  const opened = await openWithContent(t, 'odd');
  const { app, page, phone } = opened;
  await openUnderMore(opened, ['Odd things', 'Odd places']);
  await row(opened, 'Up north').waitFor();
  await row(opened, 'On the map').waitFor();
  await phone('back');
  await row(opened, 'Garbled').click();
  await page.getByRole('link', { name: 'Reports' }).click();
  await expectText(page.getByRole('list', { name: 'Events' }), 'ViewItem Odd things > Garbled');
  await expectText(page.getByRole('list', { name: 'Failures' }), 'Unreadable rows in "container_children"');

  await phone('restart');
  await openUnderMore(opened, wayToTheNote);
  await writeNote(opened, 'The sycamore.');

  const { switches } = opened.server.world;
  for (const file of ['old', '1']) {
    // Otherwise the app would repair its content within a moment.
    switches.calls = [{ path: '/content/lighthouse/1', status: 503 }];
    await chooseContent(opened, 'none');
    await app.getByText('App content temporarily unavailable').waitFor();
    switches.calls = [];
    await chooseContent(opened, file);
    await app.getByRole('tab', { name: 'Home' }).waitFor();
    await openUnderMore(opened, wayToTheNote);
    assert.equal(await readNote(opened), 'The sycamore.');
  }
});
