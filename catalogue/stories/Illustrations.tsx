// Stories of the illustrations: each in a church's color, and all side by side.
import type { ComponentType, ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import AudioIllustration from '@/app/artwork/illustrations/AudioIllustration';
import BookmarkIllustration from '@/app/artwork/illustrations/BookmarkIllustration';
import CampusChoiceIllustration from '@/app/artwork/illustrations/CampusChoiceIllustration';
import LocationPermissionIllustration from '@/app/artwork/illustrations/LocationPermissionIllustration';
import MarkerPinLocationIllustration from '@/app/artwork/illustrations/MarkerPinLocationIllustration';
import NotificationBellIllustration from '@/app/artwork/illustrations/NotificationBellIllustration';
import PersonalProfileIllustration from '@/app/artwork/illustrations/PersonalProfileIllustration';
import ProfileFeaturesIllustration from '@/app/artwork/illustrations/ProfileFeaturesIllustration';
import ProfileFeaturesNoGivingIllustration from '@/app/artwork/illustrations/ProfileFeaturesNoGivingIllustration';
import ProfileMyGivingIllustration from '@/app/artwork/illustrations/ProfileMyGivingIllustration';
import ProfileMyListIllustration from '@/app/artwork/illustrations/ProfileMyListIllustration';
import ProfileNoGivingStatementsIllustration from '@/app/artwork/illustrations/ProfileNoGivingStatementsIllustration';
import ProfileNotificationIllustration from '@/app/artwork/illustrations/ProfileNotificationIllustration';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * The props that the galleries pass to an illustration: a color to draw in and a side length in
 * points.
 */
type Illustration = ComponentType<{ appPrimaryColor: string; size: number }>;

/**
 * The keys become story names and React keys. They are also matched by the special stories further
 * down, so renaming one here means renaming it there.
 */
const illustrations: Record<string, Illustration> = {
  Audio: AudioIllustration,
  Bookmark: BookmarkIllustration,
  'Campus Choice': CampusChoiceIllustration,
  'Notification Bell': NotificationBellIllustration,
  'Personal Profile': PersonalProfileIllustration,
  LocationPermission: LocationPermissionIllustration,
  MarkerPinLocation: MarkerPinLocationIllustration,
  'ProfileFeatures No Giving': ProfileFeaturesNoGivingIllustration,
  ProfileFeatures: ProfileFeaturesIllustration,
  ProfileMyGiving: ProfileMyGivingIllustration,
  ProfileMyList: ProfileMyListIllustration,
  ProfileNoGivingStatements: ProfileNoGivingStatementsIllustration,
  ProfileNotification: ProfileNotificationIllustration,
};

/**
 * Stands in for a church's color in the single stories; the gallery of all illustrations uses the
 * theme's color instead.
 */
const green = CustomColors.TENANT_GREEN;

/** The gradient is made of a lighter color when the church's is dark, and of a darker one when it is light. */
const LocationPermission = () => (
  <ScrollView>
    {Object.entries({ 'lighten primary color': Colors.BLACK, 'darken primary color': green }).map(
      ([title, color]) => (
        <StoryRow key={title}>
          <StorySection title={title}>
            <View style={styles.square}>
              <LocationPermissionIllustration appPrimaryColor={color} />
            </View>
          </StorySection>
        </StoryRow>
      ),
    )}
  </ScrollView>
);

/**
 * Turns an element into a component that centers it on a page. The element is made once, when the
 * module loads, but styles is read only when the component renders; that matters, because the
 * stories are built before styles is assigned at the bottom.
 */
const onPage = (illustration: ReactElement) => () => <View style={styles.page}>{illustration}</View>;

/**
 * Builds a [name, component] pair per illustration, in green at size 150. The variable needs its
 * capital letter for JSX to treat it as a component and not as a native tag.
 */
const inGreen = Object.entries(illustrations).map(([name, Illustration]): [string, ComponentType] => [
  name,
  onPage(<Illustration appPrimaryColor={green} size={150} />),
]);

/**
 * The general stories come first, so the four written out below replace those of the same name.
 * Audio grows from 150 to 300, LocationPermission shows its two colors, and the two
 * ProfileFeatures illustrations go without a size and fall back on their own. A key that did not
 * match exactly would add a story and leave the general one in place.
 */
export const illustrationStories: Record<string, ComponentType> = {
  ...Object.fromEntries(inGreen),
  Audio: onPage(<AudioIllustration size={300} />),
  LocationPermission,
  'ProfileFeatures No Giving': onPage(<ProfileFeaturesNoGivingIllustration appPrimaryColor={green} />),
  ProfileFeatures: onPage(<ProfileFeaturesIllustration appPrimaryColor={green} />),
};

/**
 * Works from the plain record and not from the stories, so the replacements above have no effect
 * here and the illustrations share one size, which makes them easy to compare.
 */
export function Illustrations() {
  const { primary } = useTheme().themeColors;
  return (
    <ScrollView contentContainerStyle={styles.all}>
      {Object.entries(illustrations).map(([name, Illustration]) => (
        <Illustration key={name} appPrimaryColor={primary.default} size={112} />
      ))}
    </ScrollView>
  );
}

/**
 * The square gives LocationPermission a height equal to its width, as no size is passed there. In
 * the gallery, three illustrations of 112 with two gaps of 12 take 360 points, and a fourth would
 * need 484, so a phone 390 wide shows three to a row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  square: { aspectRatio: 1 },
  all: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 12,
    rowGap: 40,
    paddingVertical: 24,
  },
});
