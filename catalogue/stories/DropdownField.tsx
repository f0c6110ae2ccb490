/*
 * Renders a scrolling gallery of dropdown fields, one titled section per table entry. Shared props
 * come first and the entry's own props last, so an entry could also replace the colour, label or
 * handler. Titles double as React keys and must stay unique.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { DropdownField } from '@/app/design/forms/DropdownField';
import { action } from '@/catalogue/engine/action';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

const icon = 'ui-smartphone';

const entries = [
  { title: 'Dropdown', props: {} },
  { title: 'Dropdown with icon', props: { icon } },
  { title: 'Highlighted Dropdown with icon', props: { highlight: true, icon } },
  { title: 'Dropdown with header', props: { icon } },
  { title: 'Dropdown with error', props: { icon, error: 'Please select country.' } },
  { title: 'Dropdown disabled', props: { disabled: true } },
];

/**
 * The action is numbered from the entry's position, so the first field reports 'Open picker 1' and
 * the sixth 'Open picker 6'. Reordering the table renumbers them.
 */
export const DropdownFields = () => (
  <ScrollView>
    {entries.map(({ title, props }, index) => (
      <View key={title} style={styles.entry}>
        <StorySection title={title}>
          <DropdownField
            color={CustomColors.TENANT_GREEN}
            label="US"
            openPicker={action(`Open picker ${index + 1}`)}
            {...props}
          />
        </StorySection>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({ entry: { marginBottom: 20 } });
