/*
 * Shows the Indicator with its defaults, in another color, in the large size, and with both
 * changed, each under its own title.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Indicator } from '@/app/design/buttons/Indicator';
import { Colors } from '@/app/design/tokens/colors';
import { StorySection } from '@/catalogue/support/StorySection';

const entries: Record<string, ComponentProps<typeof Indicator>> = {
  'Indicator with no props': {},
  'Indicator with different color': { color: Colors.BLUE },
  'Large Indicator': { size: 'large' },
  'Large Indicator with different color': { color: Colors.RED, size: 'large' },
};

export const Indicators = () => (
  <View style={styles.column}>
    {Object.entries(entries).map(([title, props]) => (
      <View key={title} style={styles.entry}>
        <StorySection title={title}>
          <Indicator {...props} />
        </StorySection>
      </View>
    ))}
  </View>
);

/**
 * The grey column gives the indicators a backdrop; being a plain View, it does not scroll, which
 * suits a list this short.
 */
const styles = StyleSheet.create({
  column: { backgroundColor: Colors.GREY },
  entry: { marginBottom: 20 },
});
