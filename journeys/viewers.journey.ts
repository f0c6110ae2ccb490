// End-to-end tests of the viewers: an enlarged picture, and PDFs that load, are missing or are damaged.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { NAVIGATION_THROTTLE_WAIT } from '@/app/design/buttons/throttleNavigate';
import { eventually, expectText, readSettled } from './support/expect';
import type { Opened } from './support/open';
import { openLighthouse } from './support/savedPhone';

async function openFromOurChurch({ app }: Opened, ...rows: string[]) {
  await app.getByRole('tab', { name: 'More' }).click();
  for (const name of ['Our church', ...rows]) await app.getByRole('button', { name }).click();
}

test('a picture opens enlarged, stays on a press, and closes in three ways', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  await openFromOurChurch(opened, 'This season', 'A stove for the Saturday Kitchen');

  const picture = app.getByRole('img', { name: 'Enlarged picture' });
  const pressBeside = async () => {
    const { x, y } = (await readSettled(() => picture.boundingBox()))!;
    await page.mouse.dblclick(x + 100, y - 20);
  };
  const pressCross = () => app.getByRole('button', { name: 'Close' }).first().click();
  const shown = new Set<string | null>();
  for (const [index, close] of [pressBeside, pressCross, () => phone('back')].entries()) {
    await app.getByRole('button', { name: `Picture ${index + 1} of 3` }).click();
    await picture.click();
    await picture.click();
    shown.add(await picture.getAttribute('src'));
    await close();
    await picture.waitFor({ state: 'detached' });
    await app.getByRole('heading', { name: 'THE KITCHEN NOW' }).waitFor();
  }
  assert.equal(shown.size, 3);
});

/** Claims a hundred million pages. */
const endlessPdf = `%PDF-1.7
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Count 100000000/Kids[3 0 R 4 0 R]>>endobj
3 0 obj<</Type/Pages/Count 99999999/Kids[4 0 R]>>endobj
4 0 obj<</Type/Page/MediaBox[0 0 9 9]>>endobj
trailer<</Root 1 0 R>>`;

test('a missing or damaged PDF is reported and not cached; a sound one is shown, and downloaded once', async t => {
  const opened = await openLighthouse(t);
  const { app, context, page, phone } = opened;
  await openFromOurChurch(opened, 'Where the money goes');

  // Only downloads are intercepted, so every attempt has the same cache key.
  let broken: { status: number; body: string } | undefined;
  let downloads = 0;
  await context.route(/figures\.pdf/, route => {
    if (route.request().method() !== 'GET') return route.continue();
    downloads += 1;
    return broken ? route.fulfill(broken) : route.continue();
  });
  let openedAt = 0;
  const openPdf = async () => {
    const title = app.getByRole('heading', { name: 'PDF', exact: true });
    await title.waitFor({ state: 'detached' });
    // A press too soon after the last one would be dropped as a double press.
    await page.waitForFunction(time => Date.now() > time, openedAt + NAVIGATION_THROTTLE_WAIT);
    await app.getByRole('button', { name: 'The yearly figures' }).click();
    await title.waitFor();
    openedAt = Date.now();
  };

  for (broken of [
    { status: 404, body: 'Not found' },
    { status: 200, body: '%PDF-1.7 and then nothing' },
    { status: 200, body: endlessPdf },
  ]) {
    await openPdf();
    await app.getByText('Service temporarily unavailable').waitFor();
    await phone('back');
  }

  broken = undefined;
  await openPdf();
  const lastPage = app.getByRole('region', { name: 'Page 2 of 2' });
  await expectText(lastPage, 'Ask Gordon a question');
  const link = app.getByRole('link', { name: 'Give towards the stove' });
  const fitted = (await link.boundingBox())!;
  await app.getByRole('document', { name: 'PDF' }).press('Enter');
  await eventually(async () => Math.round((await link.boundingBox())!.width / fitted.width), 2);
  await link.click();
  await page.waitForFunction(() =>
    window.phone.asked.some(({ args }) => args[0] === 'https://giving.example/g/lighthouse-stove'),
  );

  await page.bringToFront();
  await phone('back');
  await openPdf();
  await expectText(lastPage, 'Ask Gordon a question');
  assert.equal(downloads, 4);
});
