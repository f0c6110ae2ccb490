// Stories of My Giving and its parts.
import { ScrollView, StyleSheet } from 'react-native';
import { GivingStatementsCard } from '@/app/giving/overview/GivingStatementsCard';
import { MyGiving, type MyGivingProps } from '@/app/giving/overview/MyGiving';
import { YearlyTotals } from '@/app/giving/overview/YearlyTotals';
import { NoStatementsAvailable } from '@/app/giving/statements/NoStatementsAvailable';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { myGivingFixture } from '@/catalogue/fixtures/myGiving';
import { threeTransactions } from '@/catalogue/fixtures/transactions';
import {
  yearlyGivingTotals,
  yearlyGivingTotalsGaveLastYear,
  yearlyGivingTotalsWithNoGiving,
} from '@/catalogue/fixtures/yearlyGivingTotals';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * These three sets build on each other: withStatements repeats the sign-in flag, and withGifts
 * adds totals and three transactions to it.
 */
const signedIn = { signedIn: true };
const withStatements = { signedIn: true, isGivingStatementsSupported: true };
const withGifts = { ...withStatements, yearlyGivingTotals, transactions: threeTransactions };

/**
 * Spread over myGivingFixture, so an entry lists only what it changes, and an empty one shows the
 * fixture as it stands. Within an entry the order counts as well: "gave last year" must name its
 * totals after withGifts, or the ordinary totals would replace them. The counts 5 and 10 lie on
 * either side of the 9 in the last story's name.
 */
const variants: Record<string, Partial<MyGivingProps>> = {
  Offline: { offline: true },
  Error: { error: true },
  'Signed out': {},
  Loading: { ...signedIn, loading: true },
  'Signed in, no transactions, no giving link': signedIn,
  'Signed in, no transactions, has giving link': { ...signedIn, hasGivingLink: true },
  'Signed in, no transactions, no yearly giving totals, but has GS': {
    ...withStatements,
    hasGivingStatements: true,
  },
  'Signed in, no transactions, but has GS': {
    ...withStatements,
    hasGivingStatements: true,
    yearlyGivingTotals,
  },
  'Signed in, gave last year': { ...withGifts, yearlyGivingTotals: yearlyGivingTotalsGaveLastYear },
  'Signed in, transactions, but has GS': {
    ...withGifts,
    yearlyGivingTotals: yearlyGivingTotalsWithNoGiving,
    hasGivingStatements: true,
  },
  'Signed in, isGSSupported, 0 GS': withGifts,
  'Signed in, isGSSupported, 5 GS': { ...withGifts, unreadGivingStatementsCount: 5 },
  'Signed in, isGSSupported, > 9 GS': { ...withGifts, unreadGivingStatementsCount: 10 },
};

/**
 * The stories of the table and the one added after the loop share a heading, so the name "No
 * Statements Available" should not be used as a key in the table.
 */
const stories: StoryFunction = storiesOf => {
  for (const [name, props] of Object.entries(variants)) {
    storiesOf('Components|MyGiving').add(name, () => (
      <ScrollView>
        <MyGiving {...myGivingFixture} {...props} />
      </ScrollView>
    ));
  }
  // This part is rendered by itself, outside My Giving, so it needs its own section around it and
  // its own color.
  storiesOf('Components|MyGiving').add('No Statements Available', () => (
    <StorySection>
      <NoStatementsAvailable appPrimaryColor={CustomColors.TENANT_GREEN} />
    </StorySection>
  ));
};

export default stories;

/**
 * The amount is text with its decimals written out, as in '101.00', and not a number.
 */
type Amount = [amount: string, currency: string];

/**
 * Turns the short pairs into the objects that YearlyTotals takes: 2020 with [['101.00', 'USD']]
 * becomes { year: 2020, amounts: [{ amount: '101.00', currency: 'USD' }] }. An empty list gives a
 * year with no amounts, which differs from a year with '0.00'.
 */
const toYear = (year: number, amounts: Amount[]) => ({
  year,
  amounts: amounts.map(([amount, currency]) => ({ amount, currency })),
});

/**
 * In "Extracts largest total" the largest figure comes second this year (500.00 after 100.00) and
 * first last year (900.00 before 10.00), so taking an amount by its position would show up in one
 * of the two. Keep that order when changing the figures.
 */
const totals: Record<string, { thisYear: Amount[]; lastYear: Amount[]; hasGivingLink?: boolean }> = {
  'Gave both years': { thisYear: [['101.00', 'USD']], lastYear: [['900.00', 'USD']] },
  'Gave last year': { thisYear: [['0.00', 'USD']], lastYear: [['70.00', 'USD']] },
  'No giving': { thisYear: [['0.00', 'USD']], lastYear: [['0.00', 'USD']] },
  'Without giving link': {
    thisYear: [['100.00', 'USD']],
    lastYear: [['900.00', 'USD']],
    hasGivingLink: false,
  },
  'Extracts largest total': {
    thisYear: [
      ['100.00', 'USD'],
      ['500.00', 'NZD'],
    ],
    lastYear: [
      ['900.00', 'CAD'],
      ['10.00', 'USD'],
    ],
  },
  'Handles empty amounts': {
    thisYear: [],
    lastYear: [
      ['900.00', 'CAD'],
      ['10.00', 'USD'],
    ],
  },
};

/**
 * A missing hasGivingLink counts as true, because the default applies to undefined alone; the
 * explicit false passes through. The years are fixed, so the gallery looks the same whatever the
 * current date.
 */
export const YearlyTotalsGallery = () => (
  <ScrollView style={styles.totals}>
    {Object.entries(totals).map(([title, { thisYear, lastYear, hasGivingLink = true }]) => (
      <StorySection key={title} title={title} usePadding={false}>
        <YearlyTotals
          currentYear={toYear(2020, thisYear)}
          previousYear={toYear(2019, lastYear)}
          primaryColor={CustomColors.TENANT_GREEN}
          hasGivingLink={hasGivingLink}
          onGive={() => {}}
        />
      </StorySection>
    ))}
  </ScrollView>
);

/**
 * The keys serve as titles and React keys, and the cards appear in the order written here.
 */
const badges = {
  'Default (0 Badge count)': 0,
  '1 Badge Count': 1,
  '9 Badge Count': 9,
  '100 badge count': 100,
};

export const GivingStatementsCards = () => (
  <ScrollView>
    {Object.entries(badges).map(([title, count]) => (
      <StoryRow key={title}>
        <StorySection title={title}>
          <GivingStatementsCard onPress={action('onPress')} badgeCount={count} />
        </StorySection>
      </StoryRow>
    ))}
  </ScrollView>
);

/**
 * Declared below the galleries that use it, which works because they read it when they render,
 * after the module has loaded.
 */
const styles = StyleSheet.create({ totals: { margin: 10 } });
