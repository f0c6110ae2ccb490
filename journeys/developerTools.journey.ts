// End-to-end test of the developer tools: the tester menu, the script bundles and the inspector.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { FrameLocator, Page } from 'playwright-core';
import { connectToLighthouse, openSettings } from './support/church';
import { expectText } from './support/expect';
import { openLighthouse } from './support/savedPhone';

/** Drags sideways from that distance to the phone's right edge. */
async function dragFromEdge(page: Page, distance: number, by: number) {
  // `boundingBox` gives null for a frame that isn't shown, and the destructuring then throws. Its
  // numbers count from the page outside the frame, as `page.mouse` needs them.
  const { x, y, width, height } = (await page.locator('iframe').boundingBox())!;
  // In a frame at x 100 that is 400 wide, a distance of 5 starts at 495, and a `by` of -250 ends
  // at 245. A positive `by` drags to the right.
  const from = x + width - distance;
  await page.mouse.move(from, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(from + by, y + height / 2, { steps: 8 });
  await page.mouse.up();
}

const menuIn = (app: FrameLocator) => app.getByRole('dialog', { name: 'Tester menu' });
const openMenu = async (page: Page, app: FrameLocator) => {
  // A drag before a restarted app is back would find nothing to open, so this works only where the
  // Home tab shows.
  await app.getByRole('tab', { name: 'Home' }).waitFor();
  await dragFromEdge(page, 5, -250);
  await menuIn(app).waitFor();
};

// The parts run in order on one phone, and each starts from what the one before has left, so
// moving or skipping one can break the next.
test('testers change colors, flags, bundles and data, and see what the app does', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const menu = menuIn(app);
  // Without `exact`, "Scan" would also match "Scan bundle", and a click on a locator with several
  // matches throws.
  const press = (name: string) => app.getByRole('button', { name, exact: true }).click();
  // The button is looked up inside the alert, because "Clear Data" is also the name of a button in
  // the menu.
  const answerAlert = async (title: string, button: string) => {
    await app.getByRole('alertdialog', { name: title }).getByRole('button', { name: button }).click();
  };
  await page.getByLabel('Build', { exact: true }).selectOption('Development');

  await t.test('a color holds at once, a flag from the next start on', async () => {
    const button = app.getByRole('button', { name: 'FIND ME A TABLE' });
    // The visible color can be that of a part inside the button. Transparent parts compute to
    // `rgba(0, 0, 0, 0)` and are passed over; if nothing is left, the result is undefined.
    const colorOf = () =>
      button.evaluate(it => {
        const parts = [it, ...it.querySelectorAll('*')];
        return parts
          .map(part => getComputedStyle(part).backgroundColor)
          .find(color => !color.endsWith(', 0)'));
      });
    await openMenu(page, app);
    await press('Settings Overrides');
    await menu.getByRole('button', { name: /^Primary Color: / }).click();
    for (const name of ['Red', 'Green']) {
      const slider = app.getByRole('slider', { name, exact: true });
      // The middle of a slider from 0 to 255 is about 127, so the check below accepts 126 to 128
      // for red and green and leaves blue open.
      await slider.click({ position: { x: (await slider.boundingBox())!.width / 2, y: 22 } });
    }
    await press('Use this color');
    await dragFromEdge(page, 300, 250);
    await menu.waitFor({ state: 'hidden' });
    const chosen = await colorOf();
    assert.match(String(chosen), /^rgb\(12[678], 12[678], /);

    await openMenu(page, app);
    await press('Feature Flags');
    await menu.getByRole('switch', { name: 'APP_UI_REFRESH', exact: true }).click();
    await press('Apply & Restart');
    // The old menu must be gone from the document first, or the lines below could still read the
    // app from before the restart.
    await menu.waitFor({ state: 'detached' });
    await button.waitFor();
    assert.notEqual(await colorOf(), chosen);
    assert.equal(await page.getByLabel('APP_UI_REFRESH').inputValue(), 'off');
  });

  await t.test('the catalogue takes the app’s place until it is switched off from there', async () => {
    await openMenu(page, app);
    await menu.getByRole('switch', { name: 'Enabled' }).click();
    await press('Apply & Restart');
    await app.getByRole('button', { name: 'Components|Color Picker', exact: true }).waitFor();
    // `openMenu` can't be used here, since it waits for the Home tab, which the catalogue has
    // replaced.
    await page.getByRole('button', { name: 'Open tester menu' }).click();
    // Asking for a checked switch proves that the setting outlived the restart, and that this
    // click turns it off.
    await menu.getByRole('switch', { name: 'Enabled', checked: true }).click();
    await press('Apply & Restart');
    await app.getByRole('tab', { name: 'Home' }).waitFor();
  });

  await t.test('a scanned bundle runs until it is reset, and a missing one never', async () => {
    await openMenu(page, app);
    await press('Script Bundle');
    await menu.getByRole('button', { name: /^Override Bundle Version/ }).click();
    await app.getByRole('textbox', { name: 'Override Bundle Version' }).fill('missing');
    await press('OK');
    await answerAlert('Error installing bundle', 'OK');

    await press('Scan bundle');
    await page.getByRole('button', { name: 'Allow', exact: true }).click();
    await press('Scan');
    await answerAlert('Restart to apply bundle', 'Restart');
    await menu.waitFor({ state: 'detached' });
    await openMenu(page, app);
    await press('Script Bundle');
    await expectText(menu, 'shorter-sign-in');
    await expectText(menu, 'Build Timestamp');

    await press('Reset');
    await answerAlert('Restart to apply bundle', 'Restart');
    await menu.waitFor({ state: 'detached' });
    await openMenu(page, app);
    await press('Script Bundle');
    // `count` doesn't wait, so this line makes sure that the panel is drawn before the name is
    // found to be absent.
    await menu.getByRole('button', { name: /^Override Bundle Version/ }).waitFor();
    assert.equal(await menu.getByText('shorter-sign-in').count(), 0);
  });

  await t.test('the inspector lists the actions without a token, and signs in by a command', async () => {
    await page.getByLabel('Build', { exact: true }).selectOption('CAT, the test environment');
    await openMenu(page, app);
    await press('Inspector');
    await menu.getByRole('switch', { name: 'Enabled' }).first().click();
    await press('Apply & Restart');

    // The panel's lists are fetched once they are on the screen.
    await page.getByRole('link', { name: 'Reports' }).click();
    const inspector = page.getByRole('region', { name: 'Inspector' });
    const send = async (command: string) => {
      await inspector.getByLabel('Command').fill(command);
      await inspector.getByRole('button', { name: 'Send' }).click();
    };
    await send('help');
    await inspector.getByText('All Actions').click();
    const help = await inspector.locator('pre').first().innerText();
    // The command comes from the help text itself: `"exampleCommand": "profile/sign_in abc"` would
    // send `profile/sign_in abc`. If the help has no such line, `exec` gives null and the test
    // fails here.
    await send(/"exampleCommand": "(profile\/sign_in.+)"/.exec(help)![1]!);
    await expectText(inspector, '"hasSucceeded":true');
    await page.getByRole('link', { name: 'Sign-in and services' }).click();
    await expectText(page.getByRole('region', { name: 'Identity' }), 'Aroha Tester');
    const received = await (await page.request.get(`${opened.server.url}/inspector/entries`)).text();
    // This shows that the sign-in did reach the server. Without it, the next check would also pass
    // on an empty list.
    assert.match(received, /CONFIRM_CODE\/SUCCESS/);
    assert.doesNotMatch(received, /eyJ/);
  });

  await t.test('after a crash all data can be deleted', async () => {
    await openMenu(page, app);
    await press('Crash during rendering');
    await app.getByText('Module name: check-in').waitFor();
    await press('RESTART');
    await openMenu(page, app);
    await press('Clear Data');
    await answerAlert('Clear Data', 'Clear Data');
    await app.getByText('Connect to your church').waitFor();
  });

  await t.test('"About this app" removes the menu and brings it back; production has neither', async () => {
    const openFacts = async () => {
      await openSettings(app);
      await app.getByRole('link', { name: 'About this app' }).click();
      await app.getByRole('button', { name: 'Copy Information' }).waitFor();
    };
    // The part before has deleted all data and left the app at the choice of a church.
    await connectToLighthouse(opened);
    await openFacts();
    await press('Disable Tester Menu');
    await openFacts();
    // The bare drag is used because `openMenu` would wait for a menu that must not come.
    await dragFromEdge(page, 5, -250);
    assert.equal(await menu.count(), 0);
    await press('Enable Tester Menu');
    await openMenu(page, app);

    await phone('set', { build: '.env.production' });
    await openFacts();
    await dragFromEdge(page, 5, -250);
    assert.equal(await menu.count(), 0);
    // The pattern covers both the button that enables the menu and the one that disables it.
    // `openFacts` has already waited for the screen, so zero isn't just a count taken too early.
    assert.equal(await app.getByRole('button', { name: /Tester Menu/ }).count(), 0);
  });
});
