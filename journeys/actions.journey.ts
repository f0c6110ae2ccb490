// End-to-end test of what an item's buttons hand to the phone: shared text, events, links, copied text and contacts.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { showOnlyTopic } from './support/events';
import { expectText } from './support/expect';
import { openUnderMore } from './support/oneChurch';
import { openLighthouse } from './support/savedPhone';

test("a talk is shared, and an event's and a person's actions reach the phone", async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone, context } = opened;
  const button = (name: string) => app.getByRole('button', { name, exact: true }).first();
  // Tabs and screens behind the current one stay mounted, but are inert.
  const shown = (text: RegExp) => app.getByText(text).and(app.locator(':not([inert] *)')).first();
  const dialog = app.getByRole('alertdialog');
  const answer = (name: string) => dialog.getByRole('button', { name, exact: true }).click();
  const asked = page.getByRole('region', { name: 'What the app did to its phone' });
  const outside = page.getByRole('region', { name: 'Opened outside' });
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await context.route('https://maps.google.com/**', route => route.fulfill({ body: 'Maps' }));
  await phone('answer', { place: { latitude: 44.65, longitude: -63.57 } });

  await t.test('the share sheet shows a talk as readable text, and only "Share" shares it', async () => {
    const title = app.getByText('The brother who stayed in the yard', { exact: true }).first();
    const share = title.locator('xpath=following::*[@role="button"][@aria-label="Share"][1]');
    await share.click();
    await expectText(dialog, 'The brother who stayed in the yard', 'You know this one.');
    assert.doesNotMatch(await dialog.innerText(), /<|&\w+;/);
    await answer('Cancel');
    assert.doesNotMatch(await asked.innerText(), /shareText/);
    await share.click();
    await answer('Share');
    await expectText(asked, 'share.shareText("The brother who stayed in the yard');
  });

  await t.test('an event is saved, routed to, texted, called and copied', async () => {
    await app.getByRole('tab', { name: 'Events' }).click();
    await showOnlyTopic(opened, 'At the table');
    await shown(/^The Long Table$/).click();
    await button('Save event').click();
    await expectText(page.getByRole('alertdialog'), 'add events to your calendar');
    await page.getByRole('button', { name: 'Allow', exact: true }).click();
    await expectText(dialog, 'Event Saved');
    await answer('OK');
    await expectText(asked, 'calendar.addEntry("1", {"title":"The Long Table"');

    await button('Directions').click();
    await page.getByRole('button', { name: 'Allow', exact: true }).click();
    await expectText(outside, 'saddr=44.65,-63.57&daddr=');
    await button('Text').click();
    await button('Phone').click();
    await expectText(outside, /sms(to)?:902/, 'tel:902-555-0151');

    const address = '14 Wharf Street Port Merrin B0U 1L0';
    await shown(/14 Wharf Street/).hover();
    await page.mouse.down();
    await expectText(dialog, address);
    await page.mouse.up();
    await answer('Copy to clipboard');
    await expectText(asked, `clipboard.setString("${address}")`);
    await page.waitForFunction(async text => (await navigator.clipboard.readText()) === text, address);
  });

  await t.test('a person is saved as a contact, and has FaceTime only on an iPhone', async () => {
    const way = ['Our church', 'People', 'Priya Varghese'];
    await openUnderMore(opened, way);
    await button('Save contact').click();
    await page.getByRole('button', { name: 'Allow', exact: true }).click();
    await expectText(dialog, 'Contact was saved.');
    await answer('OK');
    await expectText(
      asked,
      'contacts.addContact({"givenName":"Priya","familyName":"Varghese"',
      '902-555-0143',
    );
    const faceTime = app.getByText('Facetime');
    assert.equal(await faceTime.count(), 0);

    await phone('set', { os: 'ios' });
    await openUnderMore(opened, way);
    await faceTime.click();
    await expectText(outside, 'facetime://priya@lighthousechurch.example');
  });
});
