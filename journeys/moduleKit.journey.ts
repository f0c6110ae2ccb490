// End-to-end tests of the church-management components, in the catalogue: what only a browser shows of them.
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';
import type { FrameLocator } from 'playwright-core';
import { drag } from './support/drag';
import { eventually } from './support/expect';
import { openApp } from './support/open';

async function openCatalogue(t: TestContext) {
  const { page, server } = await openApp(t, { viewport: { width: 1500, height: 940 } });
  return async (title: string, story: string) => {
    await page.goto(`${server.url}/catalogue?title=Church management|${title}&story=${story}`);
    return page.frameLocator('iframe[title="light"]');
  };
}

async function openStory(t: TestContext, title: string, story: string): Promise<FrameLocator> {
  const open = await openCatalogue(t);
  return open(title, story);
}

test('of a list of rows, the one that is dragged open closes when another opens', async t => {
  const phone = await openStory(t, 'Swipeable row', 'In a list');
  const row = (name: string) => phone.getByRole('button', { name });
  const leftOf = async (name: string) => (await row(name).boundingBox())!.x;
  const [ivy, ruth] = ['Ivy Abbott', 'Ruth Abbott'];
  await row(ivy).waitFor();
  const closed = await leftOf(ivy);
  await drag(row(ivy), -100, 0);
  await eventually(async () => (await leftOf(ivy)) < closed - 100, true);
  await drag(row(ruth), 60, 0);
  await phone.getByRole('button', { name: 'Accept' }).last().waitFor();
  await eventually(async () => (await leftOf(ivy)) === closed && (await leftOf(ruth)) > closed + 50, true);
  await phone.getByRole('button', { name: 'Accept' }).last().click();
  await eventually(() => leftOf(ruth), closed);

  // The keyboard reaches the same actions, and opens the row.
  await row(ivy).focus();
  for (const _ of ['Accept', 'Edit', 'Remove']) await row(ivy).page().keyboard.press('Tab');
  await eventually(async () => (await leftOf(ivy)) < closed - 100, true);
});

test('a list that is pulled down loads again, and after a failed page it keeps its rows', async t => {
  const phone = await openStory(t, 'List', 'Next page fails');
  const person = (name: string) => phone.getByRole('button', { name });
  await person('Ivy Abbott').waitFor();
  await person('Hannah Abbott').scrollIntoViewIfNeeded();
  await person('Hannah Bishop').scrollIntoViewIfNeeded();
  await phone.getByRole('button', { name: 'Retry' }).click();
  await person('Ivy Carver').waitFor();

  await person('Hannah Abbott').scrollIntoViewIfNeeded();
  await person('Ivy Abbott').scrollIntoViewIfNeeded();
  // It may be over by the end of the drag.
  const refreshing = phone.getByLabel('Refreshing').waitFor();
  await Promise.all([refreshing, drag(person('Jonah Abbott'), 0, 250)]);
  await phone.getByLabel('Refreshing').waitFor({ state: 'detached' });
  assert.equal(await person('Ivy Abbott').isVisible(), true);
});

test('the back key first leaves a field, and then asks before it drops what was typed', async t => {
  const phone = await openStory(t, 'Form', 'Event');
  const name = phone.getByRole('textbox', { name: 'Event name' });
  await name.fill('Choir supper');
  await name.press('Escape');
  await eventually(() => name.evaluate(it => it === document.activeElement), false);
  assert.equal(await phone.getByText('Discard Changes?').count(), 0);
  await phone.locator('body').press('Escape');
  await phone.getByText('Discard Changes?').waitFor();
  await phone.getByRole('button', { name: 'Cancel' }).click();
  assert.equal(await name.inputValue(), 'Choir supper');
});

test('a long name leaves the buttons beside it free', async t => {
  const open = await openCatalogue(t);
  const sheet = await open('Modal', 'Long sheet');
  const name = (await sheet.getByText(/^Ivy Marsh/).boundingBox())!;
  const cancel = (await sheet.getByRole('button', { name: 'Cancel' }).boundingBox())!;
  const save = (await sheet.getByRole('button', { name: 'Save' }).boundingBox())!;
  assert.ok(cancel.x + cancel.width <= name.x);
  assert.ok(name.x + name.width <= save.x);

  const pills = await open('Touchable', 'Pills');
  const next = pills.getByRole('button', { name: 'Filters' });
  assert.ok(await next.evaluate(it => it.getBoundingClientRect().right < innerWidth));
});

test('the buttons of a search bar stay apart, however wide the field would be by itself', async t => {
  const phone = await openStory(t, 'Search screen', 'Members');
  const field = phone.getByRole('textbox');
  // As in another font.
  await field.evaluate(it => it.style.setProperty('font-size', '30px'));
  await field.click();
  const clear = phone.getByRole('button', { name: 'Clear' });
  const cancel = phone.getByRole('button', { name: 'Cancel' });
  await eventually(async () => {
    const { x, width } = (await clear.boundingBox())!;
    return x + width < (await cancel.boundingBox())!.x;
  }, true);
});
