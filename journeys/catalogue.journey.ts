// The catalogue, worked as a designer would: on one page, with two phones side by side.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { expectText } from './support/expect';
import { openApp } from './support/open';

test('a story is opened, pressed and turned, and its address brings it back', async t => {
  const { page, server } = await openApp(t, { viewport: { width: 1500, height: 940 } });
  await page.goto(`${server.url}/catalogue`);
  await page.getByRole('button', { name: 'Components|Button', exact: true }).click();
  await page.getByRole('tab', { name: 'Action' }).click();
  const light = page.frameLocator('iframe[title="light"]');
  await light.getByRole('button', { name: 'SEE CAMPAIGN' }).first().click();
  await light.getByRole('button', { name: 'Disabled button' }).click({ force: true });
  await expectText(page.getByRole('log'), /^press action button 1 event$/);

  await page.getByRole('button', { name: 'primaryColor: violet' }).click();
  await page.getByRole('radio', { name: 'iPhone' }).click();
  const address = new URL(page.url()).searchParams;
  assert.deepEqual(Object.fromEntries(address), {
    title: 'Components|Button',
    story: 'Action',
    primaryColor: '#4A1D96',
    Phone: 'iPhone',
  });

  await page.reload();
  await light.getByRole('button', { name: 'SEE CAMPAIGN' }).first().waitFor();
  assert.equal(await page.getByLabel('primaryColor', { exact: true }).inputValue(), '#4A1D96');
  assert.equal(await page.getByRole('radio', { name: 'iPhone' }).isChecked(), true);
});

test('in a narrow window the catalogue is as on a phone', async t => {
  const { page, app, server } = await openApp(t, { viewport: { width: 390, height: 844 } });
  await page.goto(`${server.url}/catalogue`);
  await app.getByRole('button', { name: 'Components|Button', exact: true }).click();
  await app.getByRole('tab', { name: 'Action' }).click();
  await app.getByRole('button', { name: 'Log' }).click();
  await app.getByRole('button', { name: 'SEE CAMPAIGN' }).first().click();
  await expectText(app.getByRole('log'), 'press action button 1');
});
