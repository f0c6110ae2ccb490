// Starts the app with files that were damaged meanwhile.
import { readFileSync, statSync, truncateSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { findChurch, signIn } from './firstMinute';
import type { Tour } from './types';

const pageSize = 4096;

function overwritePage(path: string, page: number): void {
  writeFileSync(path, readFileSync(path).fill(0xff, (page - 1) * pageSize, page * pageSize));
}

async function openTalk({ tap }: Tour): Promise<void> {
  await tap('Talks');
  await tap('Room at the Table');
  await tap('Five yoke of oxen');
}

/** The key-value file loses everything. The user's database loses its end, and can't be read before it is repaired. */
export async function repairDatabases(tour: Tour): Promise<void> {
  await openTalk(tour);
  await tour.type('Bring bread', 'Tap to add notes');
  await tour.settle();

  const { phone } = tour;
  phone.stop();
  overwritePage(join(phone.folder, 'files/SQLite/ExpoSQLiteStorage'), 2);
  const userData = join(phone.folder, 'files', phone.os === 'ios' ? '_rirur_.sql' : '_rirur_');
  truncateSync(userData, Math.floor(statSync(userData).size * 0.6));
  await tour.restart();

  await findChurch(tour);
  await signIn(tour);
  await openTalk(tour);
  await tour.settle();
  const hasNote = tour.readTexts().some(({ text }) => text.includes('Bring bread'));
  if (!hasNote) throw new Error('The note is lost');
  await tour.tap('Talks');
  await tour.tap('Profile');
  await tour.see(/^Welcome back/);
  await tour.tap('OK');
  await tour.tap('Back');
}
