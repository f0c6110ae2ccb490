/*
 * Registers one story for each alert in a small table, with a notification and an error. Each is
 * forced visible with a header and no safe-area inset, and its close handler does nothing, so
 * closing does not change the isVisible prop.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { DROPDOWN_ALERT_TYPE, dropDownAlertTexts } from '@/app/core/store/global';
import { DropdownAlert } from '@/app/design/alerts/DropdownAlert';
import { Colors } from '@/app/design/tokens/colors';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { CustomColors } from '@/catalogue/support/CustomColors';

const alerts = [
  { story: 'Resend Code', message: dropDownAlertTexts.RESEND, type: DROPDOWN_ALERT_TYPE.NOTIFICATION },
  {
    story: 'Error Dropdown',
    message: 'Upload failed. Please try again.',
    type: DROPDOWN_ALERT_TYPE.ERROR,
  },
];

const stories: StoryFunction = storiesOf => {
  // Takes the story name out of the entry, so that only message and type are spread into the
  // alert.
  for (const { story, ...alert } of alerts) {
    storiesOf('Components|DropdownAlert').add(story, () => (
      <ScrollView style={styles.page}>
        <DropdownAlert
          {...alert}
          bgColor={CustomColors.TENANT_GREEN}
          isVisible
          withHeader
          onClose={() => {}}
          topSafeAreaInset={0}
        />
      </ScrollView>
    ));
  }
};

export default stories;

const styles = StyleSheet.create({ page: { backgroundColor: Colors.WHITE } });
