/*
 * Shows the country picker with and without a chosen option, both fed by the same list of
 * countries. The choice is fixed by the table: selecting a row calls the action handler and does
 * not change selectedOption.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { PickerSelect } from '@/app/design/lists/PickerSelect';
import { action } from '@/catalogue/engine/action';
import { countriesFixture } from '@/catalogue/fixtures/countries';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * The undefined is written out so that both entries have the same shape; it means that nothing is
 * chosen.
 */
const entries = [
  { title: 'Country Select with selected option', selectedOption: 'US' },
  { title: 'Country Select', selectedOption: undefined },
];

export const PickerSelects = () => (
  <ScrollView>
    {entries.map(({ title, selectedOption }) => (
      <View key={title} style={styles.entry}>
        <StorySection title={title} usePadding={false}>
          <View style={styles.picker}>
            <PickerSelect
              options={countriesFixture}
              selectedOption={selectedOption}
              color={CustomColors.TENANT_GREEN}
              onSelect={action('press action button 1')}
            />
          </View>
        </StorySection>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  entry: { marginBottom: 20 },
  // As high as its parent, like every list that scrolls by itself.
  picker: { height: 320 },
});
