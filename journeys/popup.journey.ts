// End-to-end test of popups on a small screen, with large text and with the keyboard.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openApp } from './support/open';

const smallPhone = { width: 320, height: 568 };

const popups = [
  {
    title: 'Components|Popup/AcceptTermsAndConditions',
    story: 'default',
    name: 'Welcome, Hannah!',
    stops: ['Terms', 'Privacy Policy', 'Agree and continue', 'Sign me out'],
  },
  {
    title: 'Components|Popup/PopupUnsavedChanges',
    story: 'index',
    name: 'You have unsaved changes to your profile',
    stops: ['Continue editing', 'Discard changes'],
  },
];

test('an open popup keeps the focus, and its buttons in reach', async t => {
  const { page, app, server } = await openApp(t, { viewport: smallPhone });
  for (const { title, story, name, stops } of popups) {
    await page.goto(`${server.url}/catalogue?${new URLSearchParams({ title, story, 'Text size': '1.3' })}`);
    const popup = app.getByRole('dialog', { name });
    await popup.waitFor();
    for (const button of await popup.getByRole('button').all()) {
      const { y, height } = (await button.boundingBox())!;
      assert(y >= 0 && y + height <= smallPhone.height, `${await button.textContent()} is out of reach`);
    }

    const focused = () => app.locator(':focus').textContent();
    const seen: (string | null)[] = [];
    for (const _ of [...stops, 'and round again']) {
      await page.keyboard.press('Tab');
      seen.push(await focused());
    }
    assert.deepEqual(seen, [...stops, stops[0]]);
    await page.keyboard.press('Shift+Tab');
    assert.equal(await focused(), stops.at(-1));
  }
});
