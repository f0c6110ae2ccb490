import type { GivingTransaction } from '@/app/giving/graphql/givingDocuments';
import { describeAmount, describeTime, getDetailRows } from './describeGift';
import { groupByDay } from './groupByDay';
import { makeGift } from './makeGift.fake';

const details = (gift: GivingTransaction) =>
  Object.fromEntries(getDetailRows(gift).map(({ label, value, note }) => [label, note || value]));

const paid = (paymentDetails: object, more = {}) =>
  details(makeGift({ paymentDetails: { ...makeGift().paymentDetails!, ...paymentDetails }, ...more }));

test('the details name what is known of a gift, and leave out the rest', () => {
  expect(details(makeGift())).toEqual({
    Status: 'Success',
    Recipient: 'Lighthouse',
    Fund: 'General',
    'Payment Method': 'Visa (1234)',
    Recurring: 'No',
  });
  expect(paid({ isARefund: true }, { fund: null })).toEqual({
    Status: 'Refund',
    Recipient: 'Lighthouse',
    'Payment Method': 'Visa (1234)',
  });
  expect(paid({ wasRefunded: true, isScheduled: null })).toMatchObject({
    Status: 'This transaction has been refunded',
    Recurring: 'N/A',
  });
  const campFee = { name: 'Camp fee', key: '', taxDeductible: false };
  expect(details(makeGift({ fund: campFee })).Fund).toBe('Non-tax deductible fund');
});

test.each([
  ['CREDITCARD', { paymentReference: null }, 'Card', 'Success'],
  ['RECORDEDCREDITCARD', { creditCardBrand: null }, 'Card (1234)', 'Success'],
  ['ACH', { paymentReference: null }, 'Bank Account', 'Success'],
  ['NZBANKACCOUNT', { achBankName: 'Harbour Bank' }, 'Harbour Bank (34)', 'Success'],
  ['CASH', { transactionStatus: 'FAILED' }, 'Cash', 'Recorded'],
  ['RECORDEDCHECK', {}, 'Check', 'Recorded'],
  ['IMPORTEDUNSUPPORTED', {}, 'Imported gift', 'Success'],
  ['NONCASHOTHER', {}, 'Non-cash gift', 'Success'],
] as const)('%s with %j is "%s", and its status "%s"', (contributionMethodType, payment, method, status) => {
  expect(paid(payment, { contributionMethodType })).toMatchObject({
    'Payment Method': method,
    Status: status,
  });
});

test('a method that this version of the app does not know is empty, and logged', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect(paid({}, { contributionMethodType: 'SHELLS' })['Payment Method']).toBe('');
  expect(warn).toHaveBeenCalledWith('Unsupported contribution method: SHELLS');
});

test.each([
  [{ amount: '25', currency: 'NZD' }, {}, 'NZD $25.00'],
  [{ amount: '1234567.891', currency: 'USD' }, {}, 'USD $1,234,567.89'],
  [{ amount: '7.5', currency: 'UNSPECIFIED' }, {}, 'UNSPECIFIED $7.5'],
  [{ amount: '7.5', currency: 'XYZ' }, {}, 'XYZ $7.5'],
  [{ amount: 'seven', currency: 'USD' }, {}, null],
  [{ amount: '0.00', currency: 'USD' }, {}, 'USD $0.00'],
  [{ amount: '0.00', currency: 'USD' }, { donationType: 'NONCASHGIFT' }, null],
  [null, {}, null],
])('the amount of %j with %j reads %s', (value, more, text) => {
  expect(describeAmount(makeGift({ ...more, value } as Partial<GivingTransaction>))).toBe(text);
});

test('a gift has its time and its day in the time zone of the user', () => {
  const gifts = ['2020-05-28T23:45:00Z', '2020-05-29T02:00:00Z', '2020-05-29T12:00:00Z'].map(legalGivenOn =>
    makeGift({ legalGivenOn }),
  );
  const [late, night, noon] = gifts as [GivingTransaction, GivingTransaction, GivingTransaction];
  expect(describeTime(late, 'America/New_York')).toBe('28 May 2020, 07:45 pm (UTC-04:00)');
  expect(groupByDay(gifts, 'America/New_York')).toEqual(['2020-05-29', noon, '2020-05-28', night, late]);
  expect(groupByDay(gifts, 'Pacific/Auckland')).toEqual(['2020-05-30', noon, '2020-05-29', night, late]);
});
