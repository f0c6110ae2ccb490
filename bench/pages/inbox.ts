// Browser side of the inbox benchmark: Northgate's whole navigation tree, offline, with stored messages.
import { areMessagesReady, getUnreadMessages } from '@/app/messages/inbox/messages';
import { navigationService } from '@/app/navigation/navigationService';
import { ProfileTabRoutes } from '@/app/profile/names';
import { updateProfileTabs } from '@/app/profile/profile';
import { initUserData } from '@/app/storage/userData/initUserData';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import type { ServerMessage } from '@/app/storage/userData/message';
import { frame, slowFrames, slowFramesWhile, until } from '@/bench/support/inPage';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { install, store } from './tabs';

/**
 * Drives the real screens by clicking and navigating, and times from a press until the expected
 * element is visible and a frame has passed. Messages must be stored by prepare before anything
 * else runs. Opening a message also needs the inbox to be open already, and goes back to it
 * afterwards, so that it can be repeated. Scrolling shares one helper for the inbox and the talks.
 */
const tenantId = 'northgate';
/** A little longer than the throttle on opening a message. */
const pauseMs = 5200;
/**
 * At 200 pixels a frame, this distance takes 60 frames.
 */
const scrollDistance = 12_000;
const pixelsPerFrame = 200;

/**
 * An element can be in the document while its screen is hidden or its list still transparent, so
 * visibility includes opacity. Gives undefined if nothing matches, which keeps until waiting.
 */
const findVisible = (selector: string, text = '') =>
  [...document.querySelectorAll<HTMLElement>(selector)].find(
    element => element.textContent.includes(text) && element.checkVisibility({ opacityProperty: true }),
  );

export async function prepare(messages: ServerMessage[]): Promise<void> {
  await initUserData();
  await keyValue.setItem(Storage.ACTIVE_TENANT, JSON.stringify({ tenantId }));
  // The messages and the active tenant are stored before the app's tree is installed, so that it
  // starts with them.
  if (!(await new MessageDao().batchSave(messages, tenantId)))
    throw new Error('The messages should be saved');
  await install(tenantId);
  // The benchmark's church has no entitlements.
  store.dispatch(updateProfileTabs(Object.values(ProfileTabRoutes)));
}

const firstUnreadRow = () => findVisible('[aria-label^="Unread"]');

export async function openInbox(): Promise<void> {
  navigationService.navigate('ProfileScreen');
  await until(firstUnreadRow);
}

export async function openProfile(): Promise<number> {
  // The last profile screen may still be sliding out.
  await slowFrames(1000);
  // The wait for the button stays outside the measured time.
  const button = await until(() => findVisible('[data-testid="profileBtn"]'));
  const begun = performance.now();
  button.click();
  await until(firstUnreadRow);
  await frame();
  const time = performance.now() - begun;
  // Going back waits until the screen has had time to slide in. The row must then be gone, or the
  // next round would find it at once and measure almost nothing.
  await slowFrames(500);
  navigationService.goBack();
  await until(() => !firstUnreadRow());
  return time;
}

/**
 * Makes the first press due immediately, since any time minus negative infinity exceeds the pause.
 */
let lastPress = Number.NEGATIVE_INFINITY;

/** An unread message costs most: opening it also reloads the list. */
export async function openUnreadMessage(): Promise<number> {
  await until(() => performance.now() - lastPress > pauseMs && areMessagesReady(store.getState()));
  const row = await until(firstUnreadRow);
  // Read before the click, because opening the message marks a change in the list and another one
  // could then be first.
  const { title } = getUnreadMessages(store.getState())[0]!;
  // Serves both as the start of this measurement and as the time from which the next press has to
  // wait.
  lastPress = performance.now();
  row.click();
  await until(() => findVisible('[role="heading"]', title!));
  await frame();
  const time = performance.now() - lastPress;
  navigationService.goBack();
  return time;
}

async function scrollListOf(findRow: () => HTMLElement | undefined): Promise<number> {
  const list = (await until(findRow)).closest('[data-testid="listView"]')!;
  // Lets the screen's transition end.
  await slowFrames(1000);
  // Moves first and then checks: the 60th step reaches 12,000, which is no longer below the
  // distance, and ends the scrolling.
  const time = await slowFramesWhile(() => {
    list.scrollTop += pixelsPerFrame;
    return list.scrollTop < scrollDistance;
  });
  // Back to the top, so that the next round covers the same rows and finds its first row again.
  list.scrollTop = 0;
  return time;
}

export async function scrollInbox(): Promise<number> {
  await openInbox();
  const time = await scrollListOf(firstUnreadRow);
  // Leaves the profile, so that the tab bar and the talks are visible for the baseline.
  navigationService.goBack();
  return time;
}

export function scrollTalks(): Promise<number> {
  findVisible('[role="tab"]', 'Talks')?.click();
  return scrollListOf(() => findVisible('[data-testid="list0"]'));
}
