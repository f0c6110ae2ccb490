// From the first launch to a church's home screen.
import type { Tour } from './types';

export async function openFirstTime({ see }: Tour): Promise<void> {
  await see('Connect to your church');
}

export async function findChurch({ see, tap, type }: Tour): Promise<void> {
  await type('lighthouse');
  await tap('Continue');
  await see('Confirm church & campus');
  await tap('Select your campus');
  await tap('Harbour');
  await tap('Connect');
  await see('NEXT');
}
