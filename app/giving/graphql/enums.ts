// The enumerations of gifts and giving statements.
import type { introspection } from './schema';

type Types = introspection['types'];

/** Fails the type check for a value that the schema doesn't know. */
type Table<Name extends keyof Types> = Types[Name] extends { enumValues: infer Value }
  ? Record<string, Value>
  : never;

export const ContributionMethodType = {
  Unknown: 'UNKNOWN',
  Creditcard: 'CREDITCARD',
  Nzbankaccount: 'NZBANKACCOUNT',
  Ach: 'ACH',
  Cash: 'CASH',
  Recordedcheck: 'RECORDEDCHECK',
  Achcheck: 'ACHCHECK',
  Profitstarsscannedcheck: 'PROFITSTARSSCANNEDCHECK',
  Recordedcreditcard: 'RECORDEDCREDITCARD',
  Recordedach: 'RECORDEDACH',
  Importedunspecified: 'IMPORTEDUNSPECIFIED',
  Importedunsupported: 'IMPORTEDUNSUPPORTED',
  Noncashunknown: 'NONCASHUNKNOWN',
  Noncashstocksandbonds: 'NONCASHSTOCKSANDBONDS',
  Noncashproperty: 'NONCASHPROPERTY',
  Noncashvehicles: 'NONCASHVEHICLES',
  Noncashother: 'NONCASHOTHER',
} as const satisfies Table<'ContributionMethodType'>;

export const Currency = {
  Nzd: 'NZD',
  Aud: 'AUD',
  Usd: 'USD',
  Cad: 'CAD',
  Unspecified: 'UNSPECIFIED',
} as const satisfies Table<'Currency'>;

export const DonationType = {
  Unknown: 'UNKNOWN',
  Payment: 'PAYMENT',
  Noncashgift: 'NONCASHGIFT',
} as const satisfies Table<'DonationType'>;

export const GivingStatementDownloadFailureErrorCode = {
  Unknown: 'UNKNOWN',
  AccessDenied: 'ACCESS_DENIED',
  NotFound: 'NOT_FOUND',
  GivingStatementsNotSupported: 'GIVING_STATEMENTS_NOT_SUPPORTED',
} as const satisfies Table<'GivingStatementDownloadFailureErrorCode'>;

export const GivingStatementFailureErrorCode = {
  Unknown: 'UNKNOWN',
  AccessDenied: 'ACCESS_DENIED',
  NotFound: 'NOT_FOUND',
  GivingStatementsNotSupported: 'GIVING_STATEMENTS_NOT_SUPPORTED',
} as const satisfies Table<'GivingStatementFailureErrorCode'>;

export const GivingStatementsPeriodType = {
  Unknown: 'UNKNOWN',
  Quarterly: 'QUARTERLY',
  Annual: 'ANNUAL',
  Custom: 'CUSTOM',
} as const satisfies Table<'GivingStatementsPeriodType'>;

export const GivingUnitType = {
  Unknown: 'UNKNOWN',
  CommunityMember: 'COMMUNITY_MEMBER',
  Household: 'HOUSEHOLD',
  Organization: 'ORGANIZATION',
} as const satisfies Table<'GivingUnitType'>;

export const TransactionCardBrand = {
  Unknown: 'UNKNOWN',
  Amex: 'AMEX',
  Diners: 'DINERS',
  Discover: 'DISCOVER',
  Mastercard: 'MASTERCARD',
  Visa: 'VISA',
  Unionpay: 'UNIONPAY',
} as const satisfies Table<'TransactionCardBrand'>;

export const TransactionPaymentSource = {
  Unknown: 'UNKNOWN',
  Mobileapp: 'MOBILEAPP',
  Hostedpaymentspage: 'HOSTEDPAYMENTSPAGE',
  Loggedinweb: 'LOGGEDINWEB',
  Scheduledpayment: 'SCHEDULEDPAYMENT',
  Kiosk: 'KIOSK',
  Guestanticipatedpayment: 'GUESTANTICIPATEDPAYMENT',
  Virtualterminal: 'VIRTUALTERMINAL',
  Fastpay: 'FASTPAY',
  Autopay: 'AUTOPAY',
  Textgiving: 'TEXTGIVING',
  Fastbillweb: 'FASTBILLWEB',
  Checkdeposit: 'CHECKDEPOSIT',
  Webgiving: 'WEBGIVING',
  Transactionimport: 'TRANSACTIONIMPORT',
  Batchentry: 'BATCHENTRY',
} as const satisfies Table<'TransactionPaymentSource'>;

export const TransactionStatus = {
  Unknown: 'UNKNOWN',
  New: 'NEW',
  Processing: 'PROCESSING',
  Error: 'ERROR',
  Failed: 'FAILED',
  Success: 'SUCCESS',
  Expired: 'EXPIRED',
  Deleted: 'DELETED',
} as const satisfies Table<'TransactionStatus'>;
