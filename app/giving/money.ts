// Formats the amounts of gifts and totals.
import { Currency } from './graphql/enums';

export interface Money {
  /** A decimal number with a point. */
  amount: string;
  /** A code of the server. Newer ones can be missing below. */
  currency: string;
}

const dollars: string[] = [Currency.Nzd, Currency.Aud, Currency.Usd, Currency.Cad];

/** Creating a format takes far longer than using it. */
const formats = new Map<string, Intl.NumberFormat>();

function getFormat(currency: string, fractionDigits: number) {
  const key = `${currency}${fractionDigits}`;
  let format = formats.get(key);
  if (!format) {
    const digits = { minimumFractionDigits: fractionDigits, maximumFractionDigits: fractionDigits };
    format = new Intl.NumberFormat('en-US', { style: 'currency', currency, ...digits });
    formats.set(key, format);
  }
  return format;
}

/** Every kind of dollar gets the same plain sign. `wholeOnly` cuts the cents off. */
export function convertNumberToCurrency(amount: string, currency: string, wholeOnly = false): string {
  const value = wholeOnly ? Math.trunc(Number(amount)) : Number(amount);
  const text = getFormat(currency, wholeOnly ? 0 : 2).format(value);
  return text.replace(/[A-Z]+(?=\$)/, '');
}

/** The amount of a gift or total in any currency. */
export const formatMoney = ({ amount, currency }: Money, wholeOnly?: boolean): string =>
  dollars.includes(currency) ? convertNumberToCurrency(amount, currency, wholeOnly) : `$${amount}`;
