// What the gift's row and its details both derive from a gift.
import { DonationType } from '@/app/giving/graphql/enums';
import type { GivingTransaction } from '@/app/giving/graphql/givingDocuments';

export const isNonCash = ({ donationType }: GivingTransaction) => donationType === DonationType.Noncashgift;

/** The amount to show. Some gifts have none, and one that can't be read must not be shown as "NaN". */
export function getMoney(gift: GivingTransaction) {
  const amount = Number(gift.value?.amount);
  return Number.isNaN(amount) || (isNonCash(gift) && amount === 0) ? null : gift.value;
}

/** A malformed answer lacks the list that the schema promises. Whoever has never given has no record at all. */
export const hasGifts = (individual: { givingTransactions: { items: unknown } } | null | undefined) =>
  !individual || Array.isArray(individual.givingTransactions?.items);
