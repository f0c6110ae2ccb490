// A member's gifts to one church, and their yearly totals.
import { DateTime } from 'luxon';
import { idOf } from '@/server/content/addresses';
import type { Church } from '@/server/content/source';
import type { Membership } from './state';

interface Method {
  /** As a statement names it. */
  label: string;
  contributionMethodType: string;
  creditCardBrand?: string;
  achBankName?: string;
  paymentReference?: string;
  source?: string;
}

const methods = {
  card: {
    label: 'Visa (4821)',
    contributionMethodType: 'CREDITCARD',
    creditCardBrand: 'VISA',
    paymentReference: '4000........4821',
    source: 'MOBILEAPP',
  },
  bank: {
    label: 'Bank account (07)',
    contributionMethodType: 'ACH',
    achBankName: 'Seaboard Credit Union',
    paymentReference: '.......07',
    source: 'WEBGIVING',
  },
  cash: { label: 'Cash', contributionMethodType: 'CASH', source: 'BATCHENTRY' },
  cheque: { label: 'Cheque', contributionMethodType: 'RECORDEDCHECK', source: 'CHECKDEPOSIT' },
  goods: { label: 'Non-cash gift', contributionMethodType: 'NONCASHPROPERTY' },
} satisfies Record<string, Method>;

export interface Gift {
  /** Its number, which the giver sees too. */
  key: string;
  /** In UTC and always in the same form, so that texts compare like times. */
  givenOn: string;
  cents: number;
  fund: string;
  method: keyof typeof methods;
  /** Without it, the payment has succeeded. */
  status?: 'PROCESSING' | 'FAILED';
  isRefund?: boolean;
  wasRefunded?: boolean;
  isScheduled?: boolean;
  /** What was given in place of money. */
  description?: string;
}

/** What a giver pays to the camp buys a place there. */
const nonDeductibleFunds = ['Camp fee'];

export const isTaxDeductible = ({ fund }: Gift) => !nonDeductibleFunds.includes(fund);

export const methodLabel = ({ method }: Gift) => methods[method].label;

export const isCounted = ({ method, status }: Gift) => method !== 'goods' && !status;

/** In cents. The only sum there is: for the yearly totals and for the statements. */
export const sumOf = (gifts: Gift[]) =>
  gifts.filter(isCounted).reduce((sum, { cents, isRefund }) => sum + (isRefund ? -cents : cents), 0);

export const currencyOf = ({ keyword }: Church) => (keyword === 'lighthouse' ? 'CAD' : 'USD');

const moneyOf = (cents: number, church: Church) => ({
  amount: (cents / 100).toFixed(2),
  currency: currencyOf(church),
});

export function totalOf({ church, gifts }: Membership, year: number, timeZone: string) {
  const [from, to] = [year, year + 1].map(
    it => DateTime.fromObject({ year: it }, { zone: timeZone }).toUTC().toISO()!,
  ) as [string, string];
  const ofYear = gifts.filter(gift => isCounted(gift) && gift.givenOn >= from && gift.givenOn < to);
  return { year, amounts: ofYear.length > 0 ? [moneyOf(sumOf(ofYear), church)] : [] };
}

export function transactionOf(gift: Gift, church: Church) {
  const { contributionMethodType, label: _, ...payment }: Method = methods[gift.method];
  const isCash = gift.method !== 'goods';
  return {
    contributionMethodType,
    donationType: isCash ? 'PAYMENT' : 'NONCASHGIFT',
    donorPlatformId: gift.key,
    fund: {
      name: gift.fund,
      key: idOf(church.keyword, 'fund', gift.fund),
      taxDeductible: isTaxDeductible(gift),
    },
    merchant: { name: church.name, id: idOf(church.keyword, 'merchant') },
    legalGivenOn: gift.givenOn,
    nonCashDetails: gift.description ? { nonCashGiftDescription: gift.description } : null,
    paymentDetails: isCash
      ? {
          ...payment,
          source: gift.isScheduled ? 'SCHEDULEDPAYMENT' : payment.source,
          transactionStatus: gift.status ?? 'SUCCESS',
          isARefund: gift.isRefund ?? false,
          wasRefunded: gift.wasRefunded ?? false,
          isScheduled: gift.isScheduled ?? false,
        }
      : null,
    value: moneyOf(gift.cents, church),
  };
}

/** Adds a gift that was made just now. */
export function addGift({ gifts }: Membership): void {
  const [newest] = gifts;
  const time = Math.max(Date.now(), newest ? Date.parse(newest.givenOn) + 1 : 0);
  gifts.unshift({
    key: String(Number(newest?.key ?? 100_000) + 1),
    givenOn: new Date(time).toISOString(),
    cents: 25_00,
    fund: 'General',
    method: 'card',
  });
}
