// The documents of gifts, yearly totals and giving statements.
import type { ResultOf } from 'gql.tada';
import { graphql } from './graphql';

const transactionFields = `
  contributionMethodType
  donationType
  donorPlatformId
  fund { name key taxDeductible }
  merchant { name id }
  legalGivenOn
  nonCashDetails { nonCashGiftDescription }
  paymentDetails {
    achBankName
    isARefund
    isScheduled
    paymentReference
    source
    transactionStatus
    wasRefunded
    creditCardBrand
  }
  value { amount currency }
`;

export const GetIsGivingStatementsSupportedDocument = graphql(`
  query GetIsGivingStatementsSupported($organizationKey: String!) {
    isGivingStatementsSupported(organizationKey: $organizationKey)
  }
`);

export const GetGivingStatementsDocument = graphql(`
  query GetGivingStatements($organizationKey: String!, $paging: CursorPagingInput!) {
    givingStatements(paging: $paging, organizationKeys: [$organizationKey]) {
      __typename
      ... on CursorPagedOutputOfGivingStatementResult {
        totals { unreadCount }
        paging { last hasNextPage }
        items {
          emailedOn
          firstDownloadedOn
          givingStatementKey
          givingStatementRun { givingUnitType name periodFrom periodTo periodType }
        }
      }
    }
  }
`);

/** Its arguments equal those in IndividualGivingOverview, so that both share one cached count. */
export const GetGivingStatementsUnreadCountDocument = graphql(`
  query GetGivingStatementsUnreadCount($organizationKey: String!) {
    givingStatements(paging: { size: 30 }, organizationKeys: [$organizationKey]) {
      __typename
      ... on CursorPagedOutputOfGivingStatementResult {
        totals { unreadCount }
      }
    }
  }
`);

export const GenerateGivingStatementDownloadUriForUserDocument = graphql(`
  mutation generateGivingStatementDownloadUriForUser($givingStatementKey: String!, $organizationKey: String!) {
    generateGivingStatementDownloadUriForUser(
      givingStatementKey: $givingStatementKey
      organizationKey: $organizationKey
    ) {
      __typename
      ... on GivingStatementDownloadSuccess { viewUri }
    }
  }
`);

export const IndividualGivingOverviewDocument = graphql(`
  query IndividualGivingOverview(
    $organizationKey: String!
    $olsonTimezoneId: String!
    $years: [Int]!
    $cursor: CursorPagingInput!
  ) {
    givingStatements(paging: { size: 30 }, organizationKeys: [$organizationKey]) {
      __typename
      ... on CursorPagedOutputOfGivingStatementResult {
        totals { unreadCount }
        paging { totalItemCount }
      }
    }
    individual(organizationKey: $organizationKey) {
      givingAnnualTotals(olsonTimezoneId: $olsonTimezoneId, years: $years) {
        olsonTimezoneId
        totalsByYear {
          amounts { amount currency }
          year
        }
      }
      givingTransactions(cursor: $cursor) {
        items { ${transactionFields} }
      }
    }
  }
`);

export const IndividualGivingTransactionsDocument = graphql(`
  query IndividualGivingTransactions($cursor: CursorPagingInput!, $organizationKey: String!) {
    individual(organizationKey: $organizationKey) {
      identityKey
      organizationKey
      givingTransactions(cursor: $cursor) {
        paging { first hasNextPage hasPreviousPage last size }
        items { ${transactionFields} }
      }
    }
  }
`);

type Individual = NonNullable<ResultOf<typeof IndividualGivingTransactionsDocument>['individual']>;
type StatementsPage = Extract<
  ResultOf<typeof GetGivingStatementsDocument>['givingStatements'],
  { items: unknown }
>;

export type GivingTransaction = Individual['givingTransactions']['items'][number];
export type GivingStatement = StatementsPage['items'][number];
