// End-to-end test of the events tab.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { showOnlyTopic } from './support/events';
import { eventually } from './support/expect';
import { openLighthouse } from './support/savedPhone';

test('the events tab features the next event, lists the rest by month, and narrows to a topic', async t => {
  const opened = await openLighthouse(t);
  const { app, phone } = opened;
  // A screen that is covered by another can stay in the document under a parent with
  // `aria-hidden`. Its list is left out, so the locators built on this one see just the list in
  // front.
  const list = app.locator('[data-testid=listView]:not([aria-hidden=true] *)');
  const quietService = list.getByText('Quiet service at Harbour');
  const longTable = list.getByText('The Long Table', { exact: true });

  await app.getByRole('tab', { name: 'Events' }).click();
  await list.getByText('SEE DETAILS').waitFor();
  await list
    .getByRole('heading', { name: /^[A-Z]+ \d{4}$/ })
    .first()
    .waitFor();
  // Seeing this event before the filter gives its absence afterwards a meaning.
  await quietService.first().waitFor();

  await showOnlyTopic(opened, 'At the table');
  await longTable.first().waitFor();
  await eventually(() => quietService.count(), 0);

  await longTable.first().click();
  await app.getByRole('button', { name: 'Back', exact: true }).waitFor();
  await phone('back');
  await list.getByText('SEE DETAILS').waitFor();
  // One count without retries: the topic must still apply as soon as the list is back.
  assert.equal(await quietService.count(), 0);
});
