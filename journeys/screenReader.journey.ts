// End-to-end test of what a screen reader reads, and of where the keyboard focus returns to.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { readAloud } from './support/accessibilityTree';
import { eventually, readSettled } from './support/expect';
import { pressUnhurried } from './support/press';
import { openLighthouse } from './support/savedPhone';
import { signIn } from './support/signIn';

test('rows are read in their order, and the focus returns to a refused number and to an accepted turn', async t => {
  const opened = await openLighthouse(t);
  const { app, page } = opened;
  const press = (name: string | RegExp) => pressUnhurried(app.getByRole('button', { name }).last());

  await app.getByRole('tab', { name: 'Talks' }).click();
  await app.getByText('All talks', { exact: true }).click();
  const list = app.getByTestId('listView').last();
  // Until then the last list is the one below, or has nothing to scroll.
  await list.getByText('The brother who stayed in the yard').waitFor();
  const readRows = () =>
    list.getByTestId(/^list\d+$/).evaluateAll(all =>
      all.map(row => ({
        index: Number(row.dataset.testid!.slice(4)),
        title: row.querySelector('[dir]')!.textContent,
      })),
    );
  for (const distance of [1500, 1500, 1500, -900, -900, -600]) {
    await list.evaluate((view, top) => view.scrollBy({ top }), distance);
    await readSettled(readRows);
  }
  const rows = await readRows();
  const inOrder = rows.toSorted((one, other) => one.index - other.index);
  assert.notDeepEqual(rows, inOrder, 'cells have been recycled');
  const titles = inOrder.map(({ title }) => title);
  const readTitles = async () =>
    (await readAloud(page))
      .filter(({ role, name }) => role === 'StaticText' && titles.includes(name))
      .map(({ name }) => name);
  await eventually(readTitles, titles);

  await app.getByRole('tab', { name: 'Join in' }).click();
  await app.getByText('My turns on the rota').click();
  await press(/^sign in to access/i);
  const number = app.getByRole('textbox', { name: 'Mobile number' });
  await number.fill('202');
  await number.press('Enter');
  await app.getByRole('button', { name: 'OK' }).press('Enter');
  await eventually(async () => {
    const field = (await readAloud(page)).find(({ role }) => role === 'textbox');
    return field && [field.properties.focused, field.properties.invalid, field.description];
  }, [true, 'true', 'Number is too short']);

  await signIn(opened);
  await app.getByRole('button', { name: /Hatch/ }).press('Enter');
  await app.getByRole('button', { name: 'accept' }).last().press('Enter');
  await app.getByRole('heading', { name: '4 Accepted', level: 2 }).waitFor();
  await eventually(async () => {
    const read = await readAloud(page);
    const focused = read.findIndex(({ name, properties }) => properties.focused && name.includes('Hatch'));
    return focused > read.findIndex(({ name }) => name === '4 Accepted');
  }, true);

  const isFocusKept = await app.locator('body').evaluate(async () => {
    const focused = document.activeElement!;
    // As when the user looks at another window.
    focused.dispatchEvent(new FocusEvent('blur'));
    for (let frames = 0; frames < 3; frames++) await new Promise(requestAnimationFrame);
    return document.activeElement === focused;
  });
  assert.equal(isFocusKept, true);

  // The heading that sticks to the top is of a later section than the pending turns.
  await app.getByTestId('servingAssignmentsList').evaluate(view => view.scrollBy({ top: 1000 }));
  await eventually(() => app.getByText('4 Accepted').count(), 2);
  await eventually(async () => {
    const read = (await readAloud(page)).map(({ role, name }) => (role === 'heading' ? name : role));
    const turns = read.slice(read.indexOf('3 Pending'), read.indexOf('4 Accepted') + 1);
    return turns.filter(it => it === 'button' || /^\d/.test(it));
  }, ['3 Pending', 'button', 'button', 'button', 'button', '4 Accepted']);
});
