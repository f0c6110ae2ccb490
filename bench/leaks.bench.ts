// Measures what the main screens leave behind when they are opened and closed many times.
import type { Locator } from 'playwright-core';
import { watchFootprint } from './support/footprint';
import { joinChurch, press, signInAsHannah } from './support/join';
import type { Bench } from './support/rig';

/**
 * Walks through the main screens again and again on one page, and compares its footprint after 10
 * rounds with that after 50. Joining, signing in and dismissing the one-time prompts come first,
 * so that each round meets the same screens. A round starts and ends on Home, and its visits wait
 * for a screen to appear and to be hidden again, so that measuring doesn't begin halfway through
 * one.
 */
const talk = /^The brother who stayed in the yard/;

/** Until then, caches fill and the browser compiles what runs often. */
const firstRounds = 10;
/**
 * Counts the first rounds too: 40 more follow the first measurement.
 */
const allRounds = 50;

/**
 * What is kept may grow by a tenth over the later rounds. A leak in every round would add up to
 * more than that.
 */
const mayGrow = 1.1;

/** In milliseconds. */
const patience = 10_000;

export const leaks: Bench = async ({ server, newPage }) => {
  const page = await newPage({ isThrottled: false });
  const measure = await watchFootprint(page);

  // Screens that are covered or closed can stay in the document, so the locators below only match
  // what is visible.
  const shown = { visible: true };
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter(shown);
  const heading = (name: string) => page.getByRole('heading', { name, exact: true }).filter(shown);
  const control = (label: string) => page.getByLabel(label, { exact: true }).filter(shown);
  const messages = page.getByTestId(/^message-.*message-\d+$/).filter(shown);
  const video = page.locator('video');
  // A real click first checks the control, which takes longer than most screens need to open.
  const tap = (target: Locator) => target.last().dispatchEvent('click');
  const openTab = (name: string) => tap(page.getByRole('tab', { name, exact: true }));

  /** Opens a screen, does something there, and closes it. */
  async function visit(opener: Locator, content: Locator, act?: () => Promise<void>, closer = 'Back') {
    // If the content hasn't come within ten seconds and the opener is still visible, the press is
    // taken as ignored and repeated once. If the opener is gone, the screen is already on its way.
    // Either way the second wait decides, and its failure ends the benchmark.
    await tap(opener);
    // The app ignores a press that follows another too soon.
    const opened = content.last().waitFor({ timeout: patience });
    await opened.catch(async () => (await opener.last().isVisible()) && tap(opener));
    await content.last().waitFor();
    await act?.();
    await tap(button(closer));
    await content.last().waitFor({ state: 'hidden' });
  }

  // The player's minimize button serves as its content and as its closer, so that its
  // disappearance shows that the player has shrunk. The video has to be detached and not just
  // hidden, since a video element left in the document would count as kept.
  async function playTalk() {
    await visit(control('Listen'), button('Minimize player'), undefined, 'Minimize player');
    await tap(button('Close player'));
    await tap(control('Watch'));
    await video.waitFor();
    await page.keyboard.press('Escape');
    await tap(button('Close video'));
    await video.waitFor({ state: 'detached' });
  }

  async function visitProfile() {
    await visit(messages, page.getByText(/^Message sent/).filter(shown));
    await visit(button('Settings icon'), heading('Settings'));
  }

  async function visitMainScreens() {
    // The values name a button that shows that the tab has come. Home is last, because the talk
    // opened next is pressed there.
    const tabs = { Talks: 'All talks', Events: 'Filter', 'Join in': 'Groups', More: 'Give', Home: talk };
    for (const [name, content] of Object.entries(tabs)) {
      await openTab(name);
      await button(content).last().waitFor();
    }
    await visit(button(talk), control('Listen'), playTalk);
    await visit(button(/^Profile/), button('Settings icon'), visitProfile);
    await openTab('Events');
    await visit(button(/Service at Hillside/), heading('Service at Hillside'));
    await openTab('Join in');
    await visit(button('Check in the children'), button('Ivy Marsh'));
    await visit(button('My turns on the rota'), button('ACCEPT ALL'));
    // The group is both the content of the outer visit and the opener of the inner one. The inner
    // visit ends with "Close", which brings the list of groups back, and the outer one then leaves
    // with "Back".
    const group = button('Breakwater Table');
    await visit(button('Find and join a group'), group, () =>
      visit(group, button('Messages'), undefined, 'Close'),
    );
    await openTab('Home');
  }

  // Rounds add up over calls, because the page isn't reloaded in between.
  async function measureAfter(rounds: number) {
    for (let round = 0; round < rounds; round++) await visitMainScreens();
    return measure();
  }

  await joinChurch(page, `${server.url}/app`, { keyword: 'lighthouse', campus: 'Harbour' });
  await openTab('Join in');
  // Checking in children asks for a sign-in the first time. Doing it here lets the measured rounds
  // go straight to the list of children.
  await button('Check in the children').click();
  await button(/^sign in to access/i).click();
  await signInAsHannah(page, server);
  await press(page, 'Skip');
  await tap(button('Back'));
  await openTab('Home');
  await button(/^Profile/).click();
  await press(page, 'OK');
  await tap(button('Back'));

  const before = await measureAfter(firstRounds);
  const after = await measureAfter(allRounds - firstRounds);

  // For 10 pending timers at first, the budget below is 11. For none it is 0, so that a single
  // timer left behind exceeds it.
  const when = `after opening the main screens ${allRounds} times`;
  const compare = (kept: keyof typeof after) => ({
    name: `${kept === 'nodes' ? 'DOM nodes' : kept} ${when}, against ${firstRounds} times`,
    measured: after[kept],
    against: before[kept],
    bound: mayGrow,
  });
  return [
    { ...compare('nodes'), unit: 'nodes' },
    { ...compare('listeners'), unit: 'listeners' },
    { ...compare('heap'), unit: 'KB' },
    // Usually there is none, so that a ratio would say nothing.
    {
      name: `pending timers ${when}`,
      unit: 'timers',
      measured: after.timers,
      budget: Math.floor(before.timers * mayGrow),
    },
  ];
};
