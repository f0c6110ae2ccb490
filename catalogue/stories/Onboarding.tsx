// Stories of the onboarding screens, shown before the tabs.
import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { CampusSelector } from '@/app/lifecycle/campus/CampusSelector';
import { OfflineMenu } from '@/app/lifecycle/onboarding/OfflineMenu';
import { OnboardingPrompt } from '@/app/lifecycle/onboarding/OnboardingPrompt';
import { PushCategoriesOnboarding } from '@/app/lifecycle/onboarding/PushCategoriesOnboarding';
import { PushNotificationStatus } from '@/app/messages/categories/pushCategories';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { placeholder } from '@/catalogue/fixtures/items';
import { mockNavigationService } from '@/catalogue/fixtures/mockNavigationService';
import { navigationFixture } from '@/catalogue/fixtures/navigation';
import { pushCategoriesFixture } from '@/catalogue/fixtures/pushCategories';
import { CustomColors } from '@/catalogue/support/CustomColors';

const appPrimaryColor = CustomColors.TENANT_GREEN;

/**
 * The last entry leaves logoUrl out altogether, so the menu has to cope without a logo.
 */
const offlineMenus = {
  'Offline Menu': { logoUrl: placeholder, tenantFetchingTimedOut: false },
  'Offline Menu after timeout': { logoUrl: placeholder, tenantFetchingTimedOut: true },
  'Offline Menu timed out without logo URL': { tenantFetchingTimedOut: true },
};

/**
 * Names count from 1 and uuids from 0, so index 1 is "Campus 2" with uuid campus-1. The
 * description is empty where the index divides by 3 (0, 3, 6, 9 and 12), which puts rows with and
 * without a second line in one list.
 */
const campuses = Array.from({ length: 14 }, (_, index) => ({
  uuid: `campus-${index}`,
  name: `Campus ${index + 1}`,
  description: index % 3 ? `${index + 1} Harbour Road` : '',
  position: index,
  giving_link: null,
}));

/**
 * Shared by the campus and push category stories, whose screenIndex of 0 and 1 points at their own
 * place in this list. Neither is the last of the three, hence isFinalScreen is false.
 */
const steps = { screens: ['Campus', 'PushCategories', 'CreateProfileCta'], isFinalScreen: false };

/**
 * Registers stories under three headings. The two tables are looped over, while the prompt and the
 * campus screens are added one by one because their props have little in common.
 */
const stories: StoryFunction = storiesOf => {
  for (const [name, properties] of Object.entries(offlineMenus)) {
    storiesOf('Components|Offline Menu').add(name, () => (
      <OfflineMenu {...properties} retryTenantFetch={() => {}} navigation={navigationFixture} />
    ));
  }

  // The flexGrow of 1 on the content lets the prompt fill the height of the scroll view and still
  // scroll when it is taller.
  storiesOf('Components|Onboarding Prompt').add('Onboarding Prompt', () => (
    <ScrollView style={styles.white} contentContainerStyle={styles.whole}>
      <OnboardingPrompt promptedOnlineOnboarding={() => {}} navigationService={mockNavigationService} />
    </ScrollView>
  ));

  // "Campus" is the selector as an onboarding step, with its place among the steps and a campus
  // already chosen. "My Campus" leaves those props out, along with the title, and cuts the list to
  // two campuses.
  storiesOf('Look|Onboarding')
    .add('Campus', () => (
      <CampusSelector
        {...steps}
        screenIndex={0}
        isFullScreen
        titleText="Welcome to Lighthouse Church"
        subtitleText="Please select your campus"
        campuses={campuses}
        selectedCampus={campuses[1]}
        appPrimaryColor={appPrimaryColor}
        submitCampus={action('submitCampus')}
      />
    ))
    .add('My Campus', () => (
      <CampusSelector
        subtitleText="Please select your campus"
        campuses={campuses.slice(0, 2)}
        appPrimaryColor={appPrimaryColor}
        submitCampus={action('submitCampus')}
      />
    ));

  // The keys become story names beside "Campus" and "My Campus" under the same heading, so they
  // must differ from those.
  for (const [name, status] of Object.entries({
    'Push categories': PushNotificationStatus.ON,
    'Push categories, not asked yet': PushNotificationStatus.INIT,
    'Push categories, switched off': PushNotificationStatus.OFF,
  })) {
    // Both lists come from one fixture, split by default_subscription, so a category is in exactly
    // one of them. The excluded id is given separately and does not take its category out of
    // either list.
    storiesOf('Look|Onboarding').add(name, () => (
      <PushCategoriesOnboarding
        {...steps}
        screenIndex={1}
        isFullScreen
        navigation={mockNavigationService}
        pushNotificationStatus={status}
        allPushCategories={pushCategoriesFixture}
        pushCategorySubscriptions={{
          optional: pushCategoriesFixture.filter(category => !category.default_subscription),
          defaultSubscriptions: pushCategoriesFixture.filter(category => category.default_subscription),
        }}
        excludedCategories={['push-category-id-3']}
        appPrimaryColor={appPrimaryColor}
        togglePushCategory={action('togglePushCategory')}
        submitPushCategoryExclusions={action('submitPushCategoryExclusions')}
      />
    ));
  }
};

export default stories;

const styles = StyleSheet.create({ white: { backgroundColor: Colors.WHITE }, whole: { flexGrow: 1 } });
