/*
 * Registers one story of the button that deletes all downloads, tinted in the tenant green inside
 * a story section; pressing it is only reported as an action, so nothing is deleted.
 */
import { DeleteItemsButton } from '@/app/design/buttons/DeleteItemsButton';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Button').add('Downloads delete all', () => (
    <StorySection>
      <DeleteItemsButton onPress={action('Pressed delete all')} tintColor={CustomColors.TENANT_GREEN} />
    </StorySection>
  ));

export default stories;
