// What the panel does at the church's door.
import { randomInt } from 'node:crypto';
import type { Church } from '@/server/hmt/church';
import { openOffers, placesLeft } from './offers';
import { scanBarcode } from './precheck';
import { checkinOf } from './state';

/** Without those that are easily mixed up. */
const letters = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

/** Whoever has sent the newest pre-check arrives. */
export function scanNewestBarcode(church: Church): void {
  const { newest } = checkinOf(church);
  const family = newest && church.families.get(newest.familyId);
  if (!family) return;
  const code = Array.from({ length: 4 }, () => letters[randomInt(letters.length)]).join('');
  scanBarcode(church, family, newest.campusId, code);
}

/** Others take what is free, while the user still thinks about it. */
export function fillGatherings(church: Church): void {
  const { gatherings, taken } = checkinOf(church);
  const names = new Set(gatherings.filter(({ canFill }) => canFill).map(({ name }) => name));
  for (const campus of church.campuses) {
    for (const offer of openOffers(church, campus, ['PRECHECK'])) {
      if (offer.event || !names.has(offer.name)) continue;
      taken.set(offer.id, (taken.get(offer.id) ?? 0) + Math.max(0, placesLeft(church, offer)));
    }
  }
}

export function clearCheckins(church: Church): void {
  Object.assign(checkinOf(church), { places: [], taken: new Map(), newest: null });
}
