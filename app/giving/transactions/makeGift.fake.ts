import type { GivingTransaction } from '@/app/giving/graphql/givingDocuments';

/** A gift by card, with the given fields replaced. */
export const makeGift = (fields: Partial<GivingTransaction> = {}): GivingTransaction => ({
  contributionMethodType: 'CREDITCARD',
  donationType: 'PAYMENT',
  donorPlatformId: '1',
  fund: { name: 'General', key: 'general', taxDeductible: true },
  merchant: { name: 'Lighthouse', id: '1' },
  legalGivenOn: '2020-05-29T12:00:00Z',
  nonCashDetails: null,
  paymentDetails: {
    achBankName: null,
    isARefund: false,
    isScheduled: false,
    paymentReference: '************1234',
    source: 'WEBGIVING',
    transactionStatus: 'SUCCESS',
    wasRefunded: false,
    creditCardBrand: 'VISA',
  },
  value: { amount: '50.00', currency: 'CAD' },
  ...fields,
});
