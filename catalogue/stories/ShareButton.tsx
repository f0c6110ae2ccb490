import { ShareButton } from '@/app/design/buttons/ShareButton';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

const press = action('share button clicked');

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Button/ShareButton')
    .add('Share Button: Default', () => (
      <StorySection>
        <ShareButton onPress={press} />
      </StorySection>
    ))
    .add('Share Button: Customized styles', () => (
      <StorySection>
        <ShareButton
          onPress={press}
          iconStyle={{ width: 13, height: 11 }}
          labelStyle={{ fontSize: 15 }}
          tintColor={CustomColors.TENANT_GREEN}
        />
      </StorySection>
    ));

export default stories;
