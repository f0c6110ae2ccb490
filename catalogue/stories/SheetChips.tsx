import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { SheetChip } from '@/app/messages/categories/SheetChip';
import { SheetChips } from '@/app/messages/categories/SheetChips';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { pushCategoriesFixture } from '@/catalogue/fixtures/pushCategories';
import { CustomColors } from '@/catalogue/support/CustomColors';

const stories: StoryFunction = storiesOf => {
  for (const name of ['Default', 'Selected']) {
    storiesOf('Components|SheetChip').add(name, () => (
      <ScrollView style={[styles.page, styles.padded]}>
        <SheetChip
          label="Children's Ministry"
          selected={name === 'Selected'}
          backgroundColor={CustomColors.TENANT_GREEN}
          onPress={() => {}}
        />
      </ScrollView>
    ));
  }
  storiesOf('Components|SheetChips').add('Default', () => (
    <ScrollView style={styles.page} contentContainerStyle={styles.whole}>
      <SheetChips
        isOpen
        categories={pushCategoriesFixture}
        color={CustomColors.TENANT_GREEN}
        onDone={action('done')}
        onSelect={action('onPress')}
      />
    </ScrollView>
  ));
};

export default stories;

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE },
  padded: { paddingHorizontal: 20 },
  whole: { flexGrow: 1 },
});
