/*
 * Registers the camera button enabled and disabled, each in a story section. Both share one press
 * action, so the two stories differ by the disabled flag alone.
 */
import { CameraButton } from '@/app/design/buttons/CameraButton';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { StorySection } from '@/catalogue/support/StorySection';

const press = action('On Press Camera Button');

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Button/Camera')
    .add('Default', () => (
      <StorySection>
        <CameraButton onPress={press} />
      </StorySection>
    ))
    .add('Disabled', () => (
      <StorySection>
        <CameraButton onPress={press} disabled />
      </StorySection>
    ));

export default stories;
