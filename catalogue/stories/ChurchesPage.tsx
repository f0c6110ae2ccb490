/*
 * Shows the church settings page twice, once with three churches and once with a single one. Both
 * stories spread the same page props, so the highlighted church, the colour and the switch handler
 * stay equal and the list is what varies, along with the add and disconnect handlers that the
 * second story leaves out.
 */
import { View } from 'react-native';
import { ChurchesPage } from '@/app/settings/ChurchesPage';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { CustomColors } from '@/catalogue/support/CustomColors';

const churches = ['Grace Church', 'Lighthouse Church', 'Meadow Church'].map(name => ({
  tenantId: name,
  name,
}));

/**
 * The shown name must match an entry of churches. The one-church story slices from 1 to 2, which
 * keeps just 'Lighthouse Church', so this value fits both lists.
 */
const page = {
  shown: 'Lighthouse Church',
  color: CustomColors.TENANT_GREEN,
  switchTo: action('switchTo'),
};

const stories: StoryFunction = storiesOf =>
  storiesOf('Look|Churches')
    .add('Of many churches', () => (
      <View style={{ height: 480 }}>
        <ChurchesPage {...page} churches={churches} add={action('add')} disconnect={action('disconnect')} />
      </View>
    ))
    .add('Of one church', () => (
      <View style={{ height: 240 }}>
        <ChurchesPage {...page} churches={churches.slice(1, 2)} />
      </View>
    ));

export default stories;
