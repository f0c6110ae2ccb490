/*
 * Renders a scrolling gallery of circle masks, one titled section for each entry in a table of
 * props. The table mixes pictures with SVG icons, and its keys serve as both section titles and
 * React keys. The component is exported as it is, so registering it as a story is left to whoever
 * imports it.
 */
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { IconType } from '@/app/design/icons/iconType';
import { Colors } from '@/app/design/tokens/colors';
import * as Images from '@/app/images/images';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * A circle of 90 with content of 50 inside, spread into the picture entries directly and into the
 * icon entries through svg.
 */
const inside = { circleSize: 90, size: 50 };
const svg = { ...inside, iconType: IconType.SVG };

/**
 * Props that follow a spread win, so the downloads icon is drawn at 40 instead of 50. The star
 * entry spreads neither base and therefore sets its own sizes and passes no iconType.
 */
const entries: Record<string, ComponentProps<typeof CircleMask>> = {
  'CircleMask with mobile number image': { ...inside, image: Images.mobileNumber },
  'CircleMask with lock image': { ...inside, image: Images.security },
  'CircleMask with signIn image': { ...inside, image: Images.signIn },
  'CircleMask with notifications image': { ...inside, image: Images.notifications },
  'CircleMask with notifications icon': { ...svg, icon: 'NotificationBell' },
  'CircleMask with bookmarks icon': { ...svg, icon: 'BookmarkAdded' },
  'CircleMask with downloads icon': { ...svg, icon: 'Download', size: 40 },
  'CircleMask with illustration star icon': {
    color: CustomColors.TENANT_GREEN,
    icon: 'ui-illustration-star',
    iconColor: Colors.WHITE,
    circleSize: 90,
    size: 65,
  },
};

export const CircleMaskGallery = () => (
  <ScrollView>
    {Object.entries(entries).map(([title, props]) => (
      <StorySection key={title} title={title} usePadding={false}>
        <View style={styles.centred}>
          <CircleMask {...props} />
        </View>
      </StorySection>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({ centred: { alignItems: 'center' } });
