// Stories of the giving statements: their rows, list and screen.
import { ScrollView } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { GivingStatementListItem } from '@/app/giving/statements/GivingStatementListItem';
import {
  GivingStatementsList,
  type GivingStatementsListProps,
} from '@/app/giving/statements/GivingStatementsList';
import {
  GivingStatementsListView,
  type GivingStatementsListViewProps,
} from '@/app/giving/statements/GivingStatementsListView';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { givingStatement, listOfGivingStatements, withRun } from '@/catalogue/fixtures/givingStatements';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * Passed as the second argument of withRun, apart from the changes to the statement's own fields
 * such as name or periodTo.
 */
const unread = { firstDownloadedOn: null };

/**
 * An entry holds only what sets its row apart. 'GS, locally read' joins a null firstDownloadedOn
 * with isStatementLocallyRead: true, so the local flag is the only sign that it was read.
 */
const rows = {
  'Individual GS': { givingStatement },
  'Individual GS, different year': { givingStatement: withRun({ periodTo: '2021-07-01T00:00:00Z' }) },
  'Household GS, unread': { givingStatement: withRun({ givingUnitType: 'HOUSEHOLD' }, unread) },
  'GS, locally read': { givingStatement: withRun({}, unread), isStatementLocallyRead: true },
  'Household GS, long name': {
    givingStatement: withRun({
      name: 'This is a really really long GS name that should have ellipsis',
      givingUnitType: 'HOUSEHOLD',
    }),
  },
  'Other GS, long name': {
    givingStatement: withRun({
      name: 'This GS type is not an individual or a household',
      givingUnitType: 'ORGANIZATION',
    }),
  },
};

/**
 * isStatementLocallyRead is false unless the entry says otherwise, which works only because the
 * entry is spread after it.
 */
export const GivingStatementRows = () => (
  <ScrollView>
    {Object.entries(rows).map(([title, props]) => (
      <StoryRow key={title}>
        <StorySection title={title}>
          <GivingStatementListItem
            appPrimaryColor={Colors.GREEN}
            isStatementLocallyRead={false}
            onPress={action('onPress')}
            {...props}
          />
        </StorySection>
      </StoryRow>
    ))}
  </ScrollView>
);

/**
 * Shared by the list and the screen stories. onRefresh is left out of the type because the two
 * differ there: the list gets it as onRefresh, the screen as refresh.
 */
const list: Omit<GivingStatementsListProps, 'onRefresh'> = {
  appPrimaryColor: Colors.GREEN,
  givingStatements: listOfGivingStatements,
  hasMore: false,
  isFetchingMore: false,
  isRefreshing: false,
  // The list takes a function here, while a single row takes the plain boolean.
  isStatementLocallyRead: () => false,
  getMore: action('getMore'),
  onPress: action('onPress'),
};

/**
 * The keys are the story names, and an empty object means the shared props as they are.
 */
const listVariants: Record<string, Partial<GivingStatementsListProps>> = {
  Default: {},
  Refreshing: { isRefreshing: true },
  'Fetching More': { isFetchingMore: true },
};

/**
 * The flags that are missing from the shared list props get their false defaults where the story
 * is registered. 'No Statements' swaps the shared statements for an empty array.
 */
const screenVariants: Record<string, Partial<GivingStatementsListViewProps>> = {
  'List of Giving Statements': {},
  'No Statements': { givingStatements: [] },
  Error: { error: true },
  'Offline while viewing the screen': { displayOfflineBanner: true },
  'Offline when opening': { isOfflineOnMount: true },
  'Is Refreshing': { isRefreshing: true },
  'Is Fetching More': { isFetchingMore: true },
};

const stories: StoryFunction = storiesOf => {
  // Object.entries keeps the order of the record, so the stories are added in the order written
  // above.
  for (const [name, props] of Object.entries(listVariants)) {
    storiesOf('Components|Giving Statements|List').add(name, () => (
      <GivingStatementsList {...list} onRefresh={action('onRefresh')} {...props} />
    ));
  }
  // The variant has to be spread last. For Error, the default error={false} comes first and {
  // error: true } then overrides it; the other way round the story would look like the default
  // one.
  for (const [name, props] of Object.entries(screenVariants)) {
    storiesOf('Screens|Giving Statements').add(name, () => (
      <GivingStatementsListView
        {...list}
        error={false}
        isOfflineOnMount={false}
        displayOfflineBanner={false}
        refresh={action('onRefresh')}
        {...props}
      />
    ));
  }
};

export default stories;
