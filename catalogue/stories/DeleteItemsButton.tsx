import { DeleteItemsButton } from '../../app/design/buttons/DeleteItemsButton';
import { action } from '../engine/action';
import type { StoryFunction } from '../engine/stories';
import { CustomColors } from '../support/CustomColors';
import { StorySection } from '../support/StorySection';

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Button').add('Downloads delete all', () => (
    <StorySection>
      <DeleteItemsButton onPress={action('Pressed delete all')} tintColor={CustomColors.TENANT_GREEN} />
    </StorySection>
  ));

export default stories;
