// Stories of the church finder: its cards, and the screens before and after them.
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmChurch } from '@/app/lifecycle/finder/ConfirmChurch';
import { ConnectingView } from '@/app/lifecycle/finder/ConnectingView';
import { KeywordEntry, type KeywordEntryProps } from '@/app/lifecycle/finder/keyword/KeywordEntry';
import { OnboardingSplash } from '@/app/lifecycle/finder/OnboardingSplash';
import { Sky } from '@/app/lifecycle/finder/Sky';
import { TenantSearch, type TenantSearchProps } from '@/app/lifecycle/finder/search/TenantSearch';
import { TenantLogo } from '@/app/lifecycle/finder/TenantLogo';
import type { Campus } from '@/app/storage/content/rows';
import { FingerprintStatus } from '@/app/tenant/names';
import type { Tenant } from '@/app/tenant/record';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { keywordScreenFixture, renderSearchScreen } from '@/catalogue/fixtures/keywordScreen';
import { navigationFixture } from '@/catalogue/fixtures/navigation';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { CustomColors } from '@/catalogue/support/CustomColors';

/**
 * Holds only what differs from keywordScreenFixture, so Default is empty and shows the fixture
 * unchanged.
 */
const keywordStories: Record<string, Partial<KeywordEntryProps>> = {
  Default: {},
  'Show search screen': { isSearchScreenVisible: true, renderSearchScreen },
  'Validating keyword': { isValidatingKeyword: true },
  'Matched fingerprint ': { fingerprintStatus: FingerprintStatus.MATCHED },
};

/**
 * Builds a church from the few fields these stories set. The cast hides the rest of Tenant from
 * the type checker, so a component that starts to read another field gets undefined here without a
 * compile error. Both picture URLs derive from the keyword: 'meadow' asks for meadow/logo.png and
 * meadow/icon.png.
 */
const church = (keyword: string, name: string, description = '') =>
  ({
    tenantId: keyword,
    name,
    description,
    fullLogoUrl: pictureUrl(`${keyword}/logo.png`),
    brandmarkUrl: pictureUrl(`${keyword}/icon.png`),
    currentDbInfo: { dbSize: 1_000_000 },
  }) as Tenant;

const lighthouse = church(
  'lighthouse',
  'Lighthouse Church',
  'A church at the harbour of Port Merrin, on Kirk Hill and online.',
);

/**
 * Uses the name as uuid as well, so the names must stay distinct for a selection to point at one
 * campus. The cast leaves out the other Campus fields.
 */
const campuses = ['Harbour', 'Hillside', 'Online', 'Island'].map(name => ({ uuid: name, name }) as Campus);

/**
 * Changes laid over the idle search props in the stories below. A failed search sets
 * showNoSearchResults just as an empty one does, and hasSearchFailed is what separates the two.
 */
const searches: Record<string, Partial<TenantSearchProps>> = {
  Searching: { searchQuery: 'grace', showSearchLoadingSpinner: true },
  Found: {
    searchQuery: 'church',
    searchListItems: [lighthouse, church('meadow', 'Meadow Church'), church('grace', 'Grace Church')].map(
      tenant => ({ key: tenant.tenantId, tenant }),
    ),
  },
  'Found nothing': { searchQuery: 'ligthouse', showNoSearchResults: true },
  'Search failed': { searchQuery: 'lighthouse', showNoSearchResults: true, hasSearchFailed: true },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, properties] of Object.entries(keywordStories)) {
    // The order of props matters: the story's changes override the fixture, and the actions come
    // last so that neither can replace them.
    storiesOf('Screens|Keyword').add(name, () => (
      <KeywordEntry
        {...keywordScreenFixture}
        {...properties}
        navigateToConfirmScreen={action('navigateToConfirmScreen')}
        navigateBack={action('navigateBack')}
        onAlert={action('onAlert')}
        enterKeyword={action('enterKeyword')}
        selectTenantFromSearchResult={action('selectTenantFromSearchResult')}
        startSearchScreen={action('startSearchScreen')}
        cancelSearchScreen={action('cancelSearchScreen')}
        cancelAppendingTenant={action('cancelAppendingTenant')}
      />
    ));
  }

  storiesOf('Components|Tenant').add('Tenant Logo', () => <TenantLogo url={lighthouse.brandmarkUrl} />);

  storiesOf('Look|Finder').add('Splash', () => (
    <OnSky>
      <OnboardingSplash fingerprintStatus={FingerprintStatus.IN_PROGRESS} />
    </OnSky>
  ));
  for (const [name, properties] of Object.entries(searches)) {
    // The defaults describe an idle search with no results, and each entry overrides only what it
    // needs. 'Found', for example, replaces the query and the list while the spinner stays off.
    storiesOf('Look|Finder').add(name, () => (
      <TenantSearch
        searchQuery=""
        showSearchLoadingSpinner={false}
        searchListItems={[]}
        showEmptySearchView={false}
        showNoSearchResults={false}
        hasSearchFailed={false}
        {...properties}
        searchTenant={action('searchTenant')}
        clearSearchQuery={action('clearSearchQuery')}
        onTryAgain={action('onTryAgain')}
        onDismiss={action('onDismiss')}
        onSelectResult={action('onSelectResult')}
      />
    ));
  }
  // The first two go through the local Confirm wrapper so that a campus can be picked. The one
  // without a logo copies lighthouse instead of changing it, because the other stories share that
  // object.
  storiesOf('Look|Finder')
    .add('Confirm', () => (
      <Confirm fingerprintStatus={FingerprintStatus.NOT_MATCHED} matchedTenant={lighthouse} />
    ))
    .add('Confirm without a logo', () => (
      <Confirm
        fingerprintStatus={FingerprintStatus.MATCHED}
        matchedTenant={{ ...lighthouse, fullLogoUrl: '' }}
      />
    ))
    .add('Connecting', () => (
      <OnSky>
        <ConnectingView matchedTenant={lighthouse} appPrimaryColor={CustomColors.TENANT_GREEN} />
      </OnSky>
    ));
};

export default stories;

/**
 * Puts the sky behind a screen. Sky comes first because later siblings are drawn over earlier
 * ones, and the container clips whatever reaches past its edges.
 */
const OnSky = ({ children }: { children: ReactNode }) => (
  <View style={styles.whole}>
    <Sky />
    {children}
  </View>
);

/**
 * Holds the chosen campus in state, so tapping one in the story really changes the selection. It
 * starts undefined, meaning none is chosen, and the fingerprint status and tenant pass straight
 * through.
 */
function Confirm(shown: { fingerprintStatus: FingerprintStatus; matchedTenant: Tenant }) {
  const [campus, selectCampus] = useState<Campus>();
  return (
    <ConfirmChurch
      {...shown}
      campuses={campuses}
      selectedCampus={campus}
      selectCampus={selectCampus}
      activateTenant={async () => {
        // The first call to action only makes the handler, and the second pair of brackets runs
        // it, which reports the press.
        action('activateTenant')();
        // The promise resolves to false, so the story never tells the screen that the tenant was
        // activated.
        return false;
      }}
      connectToAnotherChurch={action('connectToAnotherChurch')}
      navigation={navigationFixture}
    />
  );
}

const styles = StyleSheet.create({ whole: { flex: 1, overflow: 'hidden' } });
