// What a church has to say. The steps start and end at the top of a tab, signed in.
import type { Tour } from './types';

export async function visitTabs({ tap, see }: Tour): Promise<void> {
  const tabs = { Talks: 'Room at the Table', Events: 'Slipway', 'Join in': 'Groups', More: 'Give' };
  for (const [tab, content] of Object.entries(tabs)) {
    await tap(tab);
    await see(content);
  }
}

export async function readTalk({ tap, scroll, see }: Tour): Promise<void> {
  await tap('Talks');
  await scroll('Wisdom at the Fish Market');
  await tap('Wisdom at the Fish Market');
  await see('Back');
  await tap('Talks');
  await scroll('Room at the Table');
  await tap('Room at the Table');
  await tap('Five yoke of oxen');
  await see(/^Three people can’t come to supper/);
  await tap('Talks');
}

export async function addBookmark({ tap, see }: Tour): Promise<void> {
  await tap('Talks');
  await tap('Room at the Table');
  await tap('Five yoke of oxen');
  await tap('Add bookmark');
  await see('Added to Bookmarks');
  await tap('Talks');
  await tap('Profile');
  await tap('MY LIST');
  await see('Five yoke of oxen');
}

export async function readReceipt({ tap, see }: Tour): Promise<void> {
  await tap('MY GIVING');
  await tap('Successful');
  await see('Payment Method');
  await tap('Back');
  await see('LATEST TRANSACTIONS');
  await tap('Back');
}
