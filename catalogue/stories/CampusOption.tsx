/*
 * Registers the campus row unchecked and checked. The story's name drives the state: showCheck
 * compares it with 'Checked', so renaming that story means changing the comparison too. The array
 * position becomes the row's index, 0 or 1.
 */
import { ScrollView } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { CampusOption } from '@/app/lifecycle/campus/CampusOption';
import type { StoryFunction } from '@/catalogue/engine/stories';

const stories: StoryFunction = storiesOf => {
  ['Unchecked', 'Checked'].forEach((name, index) => {
    storiesOf('Components|Campus Option').add(name, () => (
      <ScrollView>
        <CampusOption
          index={index}
          name="Harbour"
          description="By the old lighthouse"
          showCheck={name === 'Checked'}
          onPress={() => {}}
          appPrimaryColor={Colors.BLUE_DARK_300}
        />
      </ScrollView>
    ));
  });
};

export default stories;
