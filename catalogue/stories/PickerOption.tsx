/*
 * Shows one picker option in its selected and unselected forms, with the same label, extra label
 * and color, so that the selection is the sole difference between the two.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { PickerOption } from '@/app/design/lists/PickerOption';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * The title is also the React key, so it has to be unique.
 */
const entries = [
  { title: 'Option with label selected', selected: true },
  { title: 'Option with label', selected: false },
];

export const PickerOptions = () => (
  <ScrollView>
    {entries.map(({ title, selected }) => (
      <View key={title} style={styles.entry}>
        <StorySection title={title} usePadding={false}>
          <PickerOption
            label="United States of America"
            extraLabel="US"
            color={CustomColors.TENANT_GREEN}
            selected={selected}
          />
        </StorySection>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({ entry: { marginBottom: 20 } });
