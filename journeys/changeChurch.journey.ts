// End-to-end test of changing church: adding, switching, following a link and disconnecting, online and
// offline.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { connectToLighthouse, meadowIn, openChurchList, openSettings } from './support/church';
import { type Opened, openApp } from './support/open';
import { openLighthouse } from './support/savedPhone';
import { watchSights } from './support/sights';

const finder = 'Connect to your church';
const campusStep = 'Welcome to Lighthouse Church';

const press = ({ app }: Opened, name: string) => app.getByRole('button', { name, exact: true }).click();

/** Only people of that campus have this card. */
const atHarbour = ({ app }: Opened) => app.getByText('Service at Harbour').waitFor();

async function findMeadow(opened: Opened) {
  await press(opened, 'Add a church');
  await opened.app.getByLabel('Church keyword').fill('meadow');
  await press(opened, 'Continue');
  await opened.app.getByText('Confirm your church').waitFor();
}

async function addMeadow(opened: Opened) {
  await findMeadow(opened);
  await press(opened, 'Connect');
  await meadowIn(opened.app).waitFor();
}

async function switchTo({ app }: Opened, church: string) {
  await openChurchList(app);
  await app.getByRole('radio', { name: church }).click();
}

test('a church keeps its campus when adding another is given up, and through switching to and fro', async t => {
  const opened = await openLighthouse(t);
  const { app, phone } = opened;
  const sights = await watchSights(app, [campusStep]);
  await openChurchList(app);

  for (const goBack of [() => press(opened, 'Close'), () => phone('back')]) {
    await findMeadow(opened);
    await goBack();
    await app.getByText('Confirm your church').waitFor({ state: 'detached' });
    await goBack();
    await app.getByText(finder).waitFor({ state: 'detached' });
    await app.getByRole('radio', { name: 'Lighthouse Church', checked: true }).waitFor();
  }

  await addMeadow(opened);
  await switchTo(opened, 'Lighthouse Church');
  await atHarbour(opened);
  await switchTo(opened, 'Meadow Church');
  await meadowIn(app).waitFor();
  await switchTo(opened, 'Lighthouse Church');
  await atHarbour(opened);
  assert(!(await sights()).includes(campusStep));
});

test('offline the church can be neither switched nor left; online it is left for good', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  await openChurchList(app);
  await addMeadow(opened);

  await phone('network', false);
  await switchTo(opened, 'Lighthouse Church');
  await app.getByText('Unexpected error', { exact: true }).waitFor();
  await press(opened, 'OK');
  await meadowIn(app).waitFor();

  await openSettings(app);
  await press(opened, 'Disconnect Meadow Church');
  await press(opened, 'Yes, disconnect');
  await app.getByText('Network error').waitFor();
  await press(opened, 'OK');

  await phone('network', true);
  await press(opened, 'Disconnect Meadow Church');
  await press(opened, 'Yes, disconnect');
  await app.getByText(finder).waitFor();
  await page.reload();
  await app.getByText(finder).waitFor();
});

test('a link to another church asks first, and then leads straight to that church', async t => {
  // On a phone that has just been connected: loading the finder's code leaves the page empty for a moment.
  const opened = await openApp(t);
  const { app, phone } = opened;
  await connectToLighthouse(opened);
  await atHarbour(opened);
  const question = 'Is this your church?';
  const sights = await watchSights(app, ['Service at Harbour', campusStep, finder, question]);
  for (const answer of ['Cancel', 'Yes, continue']) {
    await phone('link', 'app://meadow?utm_source=mail');
    await app.getByText('Connect to Meadow Church?').waitFor();
    await press(opened, answer);
  }
  await app.getByText(question).waitFor();
  assert.deepEqual(await sights(), ['Service at Harbour', question]);
});

test("a start with a church loads none of the finder's code; when that can't be loaded later, the church stays", async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const refused: string[] = [];
  await page.route(/\/(Onboarding|TenantOnboarding)-\w+\.js$/, route => {
    refused.push(route.request().url());
    return route.abort();
  });
  await phone('restart');
  await openChurchList(app);
  assert.deepEqual(refused, []);

  await press(opened, 'Add a church');
  await press(opened, 'OK');
  await app.getByRole('radio', { name: 'Lighthouse Church', checked: true }).waitFor();
  assert.equal(refused.length, 1);
});
