// End-to-end test of the catalogue page, with its two phones side by side.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { differOnlyInColors } from '@/catalogue/run/differOnlyInColors';
import { findFaintTexts } from '@/catalogue/run/findFaintTexts';
import { findFaults } from '@/catalogue/run/findFaults';
import { prepareChecks } from '@/catalogue/run/workbench';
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

test('a sheet that is opened, closed and opened fast ends up open, and leaves nothing behind', async t => {
  const { page, server } = await openApp(t, { viewport: { width: 1500, height: 940 } });
  await page.goto(`${server.url}/catalogue?title=Look|Sheet&story=With its button`);
  const light = page.frameLocator('iframe[title="light"]');
  await light.getByRole('button', { name: 'Open' }).click({ clickCount: 3 });
  await light.getByRole('button', { name: 'Done' }).click();
  await light.getByRole('dialog').waitFor({ state: 'detached' });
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

test('its checks find what somebody would stumble over', async t => {
  const { page } = await openApp(t);
  // Journeys don't draw their page, and what isn't drawn can't be too faint.
  await page.setContent(`<html lang="en" style="opacity: 1"><head><title>Story</title></head><body>
    <div style="cursor: pointer; width: 60px; height: 60px"></div>
    <div role="button" tabindex="0" style="cursor: pointer; width: 60px; height: 60px"></div>
    <button aria-label="Close" style="cursor: pointer; width: 30px; height: 50px"></button>
    <button style="cursor: pointer; width: 44px; height: 44px">Fine</button>
    <p>Here is <a href="/" style="cursor: pointer">a link</a> in a sentence.</p>
    <input aria-label="Name" style="height: 20px"><input>
    <div style="position: fixed; inset: 400px 0 0; background: #fff">
      <p style="color: #999">Faint</p>
      <p style="color: #aaa">Meant to be faint</p>
    </div>
    <style>html body { height: 0 }</style>
  </body></html>`);
  await prepareChecks(page.mainFrame());
  const faults = await page.evaluate(findFaults, false);
  const expected = [
    /^Form elements must have labels: <input>/,
    /name.*: <div role="button"/,
    /^It can be pressed, but has no role or no name: <div>/,
    /^It can be pressed, but has no role or no name: <div role="button"/,
    /^30 × 50 is too small to touch: <button aria-label="Close"/,
  ];
  for (const fault of expected)
    assert(
      faults.some(it => fault.test(it)),
      `${fault} is missing in ${faults}`,
    );
  assert.equal(faults.length, expected.length, faults.join('\n'));
  assert.deepEqual(await page.evaluate(findFaintTexts, ['#aaaaaa on #ffffff']), [
    '#999999 on #ffffff is too faint, at 2.84:1: <p>Faint</p>',
  ]);
});

test('phones that differ only in their colors are told from those that need checks of their own', async t => {
  const { page } = await openApp(t);
  const light = '<button aria-label="Close" class="r-color-a1 r-width-b2" style="fill: #fff"></button>';
  const cases: [other: string, isAlike: boolean][] = [
    [light.replace('color-a1', 'color-c3').replace('#fff', 'rgba(0, 0, 0, 0.5)'), true],
    [light.replace('width-b2', 'width-d4'), false],
    [light.replace(' aria-label="Close"', ''), false],
    [light.replace('Close', 'Open'), false],
  ];
  for (const [dark, isAlike] of cases) {
    await page.setContent([light, dark].map(body => `<iframe srcdoc='${body}'></iframe>`).join(''));
    assert.equal(await page.evaluate(differOnlyInColors), isAlike, dark);
  }
});
