import { ScrollView } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { PushCategoryOption } from '@/app/messages/categories/PushCategoryOption';
import type { StoryFunction } from '@/catalogue/engine/stories';

const variants: [name: string, showCheck: boolean, subscribedByDefault: boolean][] = [
  ['Unchecked', false, false],
  ['Checked', true, false],
  ['Subscribed by Default', true, true],
];

const stories: StoryFunction = storiesOf => {
  for (const [name, showCheck, subscribedByDefault] of variants) {
    storiesOf('Components|Push Category Option').add(name, () => (
      <ScrollView>
        <PushCategoryOption
          name="Bird Watchers"
          showCheck={showCheck}
          subscribedByDefault={subscribedByDefault}
          onPress={() => {}}
          appPrimaryColor={Colors.BLUE_DARK_300}
        />
      </ScrollView>
    ));
  }
};

export default stories;
