// End-to-end test of messages: the inbox, a poll, pushes in the foreground and the background, and reading offline.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { eventually } from './support/expect';
import { openFromInbox, openInbox, rowOf } from './support/inbox';
import { openLighthouse } from './support/savedPhone';

test('messages are read from the inbox and from pushes, a poll is answered, and all of it is there offline', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const heading = (name: string) => app.getByRole('heading', { name, exact: true });
  const button = (name: string) => app.getByRole('button', { name, exact: true });
  const panelButton = (name: string) => page.getByRole('button', { name, exact: true });
  const goHome = async () => {
    await app.getByRole('tab', { name: 'Home' }).click();
    // What was open there is still open. The next press leaves it.
    await app.getByRole('tab', { name: 'Home', selected: true }).click();
  };
  const restart = async () => {
    await phone('restart');
    await openInbox(app);
  };

  await t.test('a message leads to its notes, and loses its dot', async () => {
    await openInbox(app);
    await rowOf(app, 'Unread, Ice on Wharf Street').waitFor();
    assert.equal(await rowOf(app, 'Hillside: the gym has no heat').count(), 0);
    await rowOf(app, 'Unread, A man in a tree').click();
    await button('NOTES TO BRING ALONG').click();
    await app.getByText('Notes for next Sunday: a man in a tree').filter({ visible: true }).first().waitFor();
    await goHome();
    await openInbox(app);
    await app.getByRole('button', { name: /^A man in a tree/ }).waitFor();
  });

  await t.test('a poll counts one answer, follows other votes, and remembers the choice', async () => {
    let posts = 0;
    page.on('request', request => {
      if (request.url().endsWith('/answer')) posts += 1;
    });
    await openFromInbox(opened, 'Which walk?');
    await app.getByRole('radio', { name: 'Sheep Island' }).click();
    await button('SEND').dblclick();
    await app.getByText('Total Responses: 82').waitFor();
    assert.deepEqual(await app.getByTestId('submittedPercentage').allInnerTexts(), ['46%', '17%', '37%']);
    await panelButton('Somebody votes').click();
    await app.getByText('Total Responses: 83').waitFor();
    assert.equal(posts, 1);

    await restart();
    await openFromInbox(opened, 'Which walk?');
    await app.getByRole('radio', { name: 'Sheep Island, 36%', checked: true }).waitFor();
    await goHome();
  });

  await t.test('a push in the foreground asks first, and skips no earlier message', async () => {
    for (const [index, title] of ['Fog at nine', 'Sun at ten'].entries()) {
      await page.getByLabel('Title of a new one').fill(title);
      await panelButton('Send').click();
      await eventually(
        () => page.getByLabel('Message', { exact: true }).inputValue(),
        `message-${46 + index}`,
      );
    }
    await panelButton('Tap without link').click();
    await app.getByText('New Message').waitFor();
    await button('View Message').click();
    await heading('Sun at ten').waitFor();
    await button('Close').click();
    await openInbox(app);
    await rowOf(app, 'Unread, Fog at nine').waitFor();
    await app.getByRole('button', { name: /^Sun at ten/ }).waitFor();
  });

  await t.test('a tapped notification opens over the tabs, and the next one takes its place', async () => {
    const tap = async (message_uuid: string) => {
      await phone('background');
      await phone('push', { message_uuid, background: true });
    };
    const showFigures = async () => {
      await button('Figures').click();
      await app.getByRole('region', { name: 'Page 1 of 2' }).waitFor();
    };
    await tap('message-43');
    for (const goBack of [() => button('Back').last().click(), () => phone('back')]) {
      await showFigures();
      await goBack();
      await heading('PDF').waitFor({ state: 'detached' });
      await heading('The stove').waitFor();
    }
    await showFigures();
    await tap('message-45');
    await heading('A man in a tree').waitFor();
    await heading('The stove').waitFor({ state: 'detached' });
    await tap('message-99');
    await app.getByText('This message is unavailable').waitFor();
    await button('Close').click();
    await app.getByText('This message is unavailable').waitFor({ state: 'detached' });
  });

  await t.test('a push plays its video and its audio', async () => {
    await phone('background');
    await phone('push', { message_uuid: 'message-27', background: true });
    await button('Watch').click();
    await button('Pause video').waitFor();
    await phone('back');
    await button('Listen').click();
    await app.getByText('New talk: A seating plan').nth(1).waitFor();
  });

  await t.test('the categories are there as soon as notifications are allowed', async () => {
    const notifications = (isAllowed: boolean) =>
      phone('answer', { permissions: { 'android.permission.POST_NOTIFICATIONS': isAllowed } });
    await notifications(false);
    await phone('restart');
    await app.getByRole('tab', { name: 'More' }).click();
    for (const name of ['Our church', 'Your app', 'What we may notify you about']) await button(name).click();
    await heading('Enable Notifications').waitFor();
    await phone('background');
    await notifications(true);
    await phone('foreground');
    await app.getByText('Weather and changes').waitFor();
  });

  await t.test('stored messages open offline, and while the server is slow', async () => {
    await phone('network', false);
    await restart();
    await rowOf(app, 'Fog at nine').waitFor();
    await openFromInbox(opened, 'The stove');
    await button('Give').waitFor();

    await phone('network', true);
    await goHome();
    await page.getByLabel('Hold answers').click();
    await openInbox(app);
    for (const title of ['Fog at nine', 'Sun at ten']) {
      await rowOf(app, title).click();
      await heading(title).waitFor();
      await phone('back');
    }
    await page.getByLabel('Title of a new one').fill('Rain at eleven');
    await panelButton('Send').click();
    await page.getByLabel('Hold answers').click();
    await panelButton('Release').click();
    await rowOf(app, 'Unread, Rain at eleven').waitFor();
  });
});
