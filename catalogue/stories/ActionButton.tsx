/*
 * Shows the variants of one button below each other in a scrolling list, as a single component. A
 * table holds a title and props for each variant, and the component turns each row into a titled
 * section whose presses are recorded.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { Colors } from '@/app/design/tokens/colors';
import { action } from '@/catalogue/engine/action';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

const { BLUE, GREY_DARK_300, WHITE } = Colors;

/**
 * Label and title together form the React key, so each pair must be unique. Neither is enough
 * alone: two entries share the title "Colored Text ActionButton", and two the label "SEE
 * CAMPAIGN".
 */
const entries = [
  { title: 'ActionButton with short label', props: { label: 'SEE CAMPAIGN' } },
  { title: 'ActionButton with long label', props: { label: 'THIS IS LONG ACTION BUTTON' } },
  {
    title: 'Full width ActionButton with long label',
    props: { label: 'THIS IS FULL WIDTH ACTION BUTTON', fullWidth: true },
  },
  {
    title: 'Full width ActionButton with indicator',
    props: { label: 'THIS IS FULL WIDTH ACTION BUTTON', fullWidth: true, showIndicator: true },
  },
  {
    title: 'ActionButton with short label and different background',
    props: { label: 'SEE CAMPAIGN', backgroundColor: CustomColors.TENANT_GREEN },
  },
  { title: 'Disabled ActionButton', props: { label: 'Disabled button', disabled: true } },
  { title: 'Bordered ActionButton', props: { label: 'BORDERED BUTTON', borderColor: GREY_DARK_300 } },
  {
    title: 'Colored Text ActionButton',
    props: { label: 'COLORED TEXT BUTTON', textColor: BLUE, backgroundColor: WHITE },
  },
  {
    title: 'Colored Text ActionButton',
    props: {
      label: 'COLORED TEXT BUTTON WITH BORDER',
      borderColor: BLUE,
      textColor: BLUE,
      backgroundColor: WHITE,
    },
  },
];

/**
 * Full-width buttons go without the section's padding. Presses are numbered from one by place in
 * the table, so inserting an entry renumbers those after it.
 */
export function ActionButtons() {
  return (
    <ScrollView>
      {entries.map(({ title, props }, index) => (
        <View key={props.label + title} style={styles.entry}>
          <StorySection title={title} usePadding={!props.fullWidth}>
            <ActionButton {...props} onPress={action(`press action button ${index + 1}`)} />
          </StorySection>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ entry: { marginBottom: 20 } });
