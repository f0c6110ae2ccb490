// End-to-end test of the snapping strip, whose dragging and snapping only a browser can show.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openLighthouse } from './support/savedPhone';

test('a carousel follows the mouse and snaps to a picture, and a drag is no press', async t => {
  const opened = await openLighthouse(t);
  const { app, page } = opened;
  const card = app.getByText('Two burners for 85 plates');
  while (!(await card.count())) await app.getByTestId('homeCards').evaluate(list => list.scrollBy(0, 200));
  await card.click();

  const strip = app.getByTestId('imageCarouselStrip');
  const second = strip.getByRole('button', { name: /^Picture 2 of/ });
  await strip.hover();
  const box = (await strip.boundingBox())!;
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x - 120, y, { steps: 6 });
  assert.ok(await strip.evaluate(({ scrollLeft }) => scrollLeft > 100 && scrollLeft < 200));
  await page.mouse.up();
  await strip.and(app.locator(':not([data-dragged])')).waitFor();
  assert.equal(await strip.evaluate(({ scrollLeft }) => Math.round(scrollLeft)), 275);

  // An enlarged picture would cover the strip, and take this click.
  await second.click();
  await app.locator('[aria-hidden=true] [data-testid=imageCarouselStrip]').waitFor({ state: 'attached' });
});
