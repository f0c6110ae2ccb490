// Typesets a giving statement as a PDF.
import { DateTime } from 'luxon';
import { Addresses } from '@/server/content/addresses';
import type { Church } from '@/server/content/source';
import { type Identity, nameOf } from '@/server/identity/state';
import { documentPdf } from '@/server/sites/documentPdf';
import type { DocumentBlock } from '@/server/sites/source';
import { currencyOf, type Gift, isTaxDeductible, methodLabel, sumOf } from './gifts';
import type { Statement } from './statements';

/** As many as fit below the first page's heading, with the totals under them. */
const rowsOnPage = 14;

// The statement names the currency once, so each amount needs only the "$".
const { format } = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' });
/**
 * The sum is in hundredths, so 12550 prints as "$125.50". A single row and the totals share this
 * function, so they are rounded and written alike.
 */
const amountOf = (gifts: Gift[]) => format(sumOf(gifts) / 100);

/**
 * Passed to each date format, so that month names stay English whatever locale the process runs
 * in.
 */
const inEnglish = { locale: 'en' };
const dayOf = (date: DateTime) => date.toFormat('d MMMM yyyy', inEnglish);

const rowOf = (gift: Gift): [string, string] => {
  // Reading and formatting in the same zone keeps the calendar day: a gift of 2025-12-31 can't
  // slip into another day, and so not into another year.
  const date = DateTime.fromISO(gift.givenOn, { zone: 'utc' }).toFormat('dd MMM yyyy', inEnglish);
  const method = gift.isRefund ? `Refund to ${methodLabel(gift)}` : methodLabel(gift);
  return [`${date} · ${gift.fund} · ${method}`, amountOf([gift])];
};

export function statementPdf({ name, from, to, gifts }: Statement, church: Church, giver: Identity) {
  const introduction: DocumentBlock[] = [
    { text: `Given by ${nameOf(giver)}` },
    { text: `From ${dayOf(from)} to ${dayOf(to)}, in ${currencyOf(church)}` },
    { text: 'This is a sample and no tax receipt.' },
    { heading: 'Gifts' },
  ];
  const pages: DocumentBlock[][] = [];
  // Cuts the gifts into pages in their given order: 30 gifts make pages of 14, 14 and 2 rows.
  for (let start = 0; start < gifts.length; start += rowsOnPage) {
    pages.push([{ rows: gifts.slice(start, start + rowsOnPage).map(rowOf) }]);
  }
  // Needs at least one gift, for without any there is no first page to put the introduction on.
  // `statementsOf` keeps to this, as a period comes into being there with its first gift. When
  // everything fits on one page, the introduction and the totals both go on it.
  pages[0]!.unshift(...introduction);
  pages.at(-1)!.push(
    { heading: 'Together' },
    {
      rows: [
        ['Tax-deductible funds', amountOf(gifts.filter(isTaxDeductible))],
        ['Other funds', amountOf(gifts.filter(gift => !isTaxDeductible(gift)))],
      ],
      total: ['Total', amountOf(gifts)],
    },
  );

  // A church without a colour for dark backgrounds gets its ordinary colour as the accent.
  const { colour, colourInDark = colour } = church;
  const look = { name: church.name, colour, accent: colourInDark, footer: [church.name] as [string] };
  return documentPdf(look, { title: name, subtitle: church.name, pages }, new Addresses(church.keyword));
}
