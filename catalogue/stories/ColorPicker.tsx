/*
 * Registers one story of the colour picker, opened on the tenant green, with cancelling and
 * picking both reported as actions, so a picked colour is not fed back into initialColor.
 */
import { ColorPicker } from '@/app/settings/dev/colorPicker/ColorPicker';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { CustomColors } from '@/catalogue/support/CustomColors';

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Color Picker').add('default', () => (
    <ColorPicker
      initialColor={CustomColors.TENANT_GREEN}
      onCancel={action('onCancel')}
      onPickedColor={action('onPickedColor')}
    />
  ));

export default stories;
