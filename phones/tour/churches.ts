// Leaving: without a network, to another church, and as somebody whom the phone no longer knows.
import type { Tour } from './types';

export async function restartOffline({ offline, restart, tap, see }: Tour): Promise<void> {
  await offline(true);
  await restart();
  await see('Service at Harbour');
  await tap('Talks');
  await tap('Room at the Table');
  await see('Five yoke of oxen');
  await offline(false);
}

export async function signOut({ tap, see, gone }: Tour): Promise<void> {
  await tap('Home');
  await tap('Profile');
  await tap('Settings icon');
  await tap('Sign out');
  await see("You're now signed out");
  await gone('Sign out');
}

export async function changeChurch({ tap, type, see }: Tour): Promise<void> {
  await tap(/This is your current church/);
  await tap('Add a church');
  await type('gracehill', 'Church keyword');
  await tap('Continue');
  await tap('Connect');
  await see('First time up here?');
}
