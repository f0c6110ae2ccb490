// End-to-end test of the web implementations of the UI primitives: text, touch, animations, images and
// popovers.
import assert from 'node:assert/strict';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { after, before, test } from 'node:test';
import { type Browser, chromium, type Locator, type Page } from 'playwright-core';
import { bundlePart } from '@/scripts/bundlePart';
import { findBrowser } from '@/scripts/findBrowser';
import { eventually } from './support/expect';

const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="40" height="80"><path d="M0 0h40v80H0z"/></svg>`;
const html = `<!doctype html><link rel="stylesheet" href="/page.css">
  <style>html, body, #root { height: 100% }</style><div id="root"></div><script src="/page.js"></script>`;

const files: Record<string, [type: string, content: string]> = {
  '/': ['text/html', html],
  '/picture.svg': ['image/svg+xml', picture],
};
const server = createServer((request, response) => {
  const [type, content] = files[request.url!] ?? [];
  if (type) response.setHeader('content-type', type).end(content);
  else response.writeHead(404).end();
});
let browser: Browser;
let page: Page;

before(async () => {
  const { script, style } = await bundlePart('journeys/support/primitivesPage.tsx');
  files['/page.js'] = ['text/javascript', script];
  files['/page.css'] = ['text/css', style];
  await new Promise<void>(resolve => void server.listen(0, resolve));
  browser = await chromium.launch({ executablePath: findBrowser() });
  page = await browser.newPage({ viewport: { width: 500, height: 900 } });
  await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/`);
});

after(async () => {
  await browser?.close();
  server.close();
});

const boxOf = async (part: Locator) => (await part.boundingBox())!;
const middleOf = async (part: Locator) => {
  const { x, width } = await boxOf(part);
  return x + width / 2;
};

test('a small button takes touches around it, and none beyond', async () => {
  const { x, y } = await boxOf(page.getByRole('button', { name: 'Small' }));
  await page.mouse.click(x - 14, y - 14);
  await page.mouse.click(x - 10, y - 10);
  await page.getByText('1 presses').waitFor();
});

test('a drawing follows its animated color', async () => {
  const cross = page.getByRole('button', { name: 'Cross' });
  const fill = () => cross.locator('svg').getAttribute('fill');
  assert.equal(await fill(), 'rgba(255, 255, 255, 1)');
  await cross.click();
  await eventually(fill, 'rgba(0, 0, 0, 1)');
});

test('the keyboard reaches and presses what is neither button nor link', async () => {
  const box = page.getByRole('checkbox', { name: 'Sundays' });
  await box.focus();
  await page.keyboard.press('Space');
  assert.equal(await box.getAttribute('aria-checked'), 'true');
  await page.keyboard.press('Space');
  assert.equal(await box.getAttribute('aria-checked'), 'false');
});

test('an animation waits for its sign, fills its frame, and can be held in the middle', async () => {
  const [passing, held] = [page.getByTestId('passing'), page.getByTestId('held')];
  const square = (part: Locator) => part.locator('path').first();
  const middle = await middleOf(held);
  assert.ok(Math.abs((await middleOf(square(held))) - middle) < 1);

  const begin = await middleOf(square(passing));
  assert.ok(begin < (await boxOf(passing)).x, 'a frame that is too narrow cuts off the sides');
  await page.getByRole('button', { name: 'Play' }).click();
  await page.waitForFunction(([part, start]) => part!.getBoundingClientRect().x > start + 100, [
    await square(passing).elementHandle(),
    begin,
  ] as const);
});

test('a missing picture is reported, and a screen reader passes over those without a name', async () => {
  await page.getByText('No picture').waitFor();
  await page.getByRole('img', { name: 'A lighthouse' }).waitFor();
  assert.equal(await page.locator('img:not([alt])').count(), 0);
});

test('a popover is above what it explains, stays in the window and lets the rest be used', async () => {
  const why = page.getByRole('button', { name: 'Why?' });
  const text = page.getByText('Sign in to bookmark this item');
  await why.click();
  await text.waitFor();
  // It is measured before it gets its place.
  await eventually(async () => {
    const [above, below] = [await boxOf(text), await boxOf(why)];
    return above.y + above.height < below.y && above.x > 0 && above.x + above.width < 500;
  }, true);
  await why.click();
  await text.waitFor({ state: 'detached' });
});
