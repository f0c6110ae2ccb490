/*
 * Registers two stories of the same screen, with and without a restartApp handler. Leaving the
 * handler out is the whole difference, and it stands for having no new bundle.
 */
import { NewFeatureAvailable } from '@/app/shell/navigators/tabs/NewFeatureAvailable';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { CustomColors } from '@/catalogue/support/CustomColors';

const stories: StoryFunction = storiesOf =>
  storiesOf('Screens|NewFeatureAvailable')
    .add('default', () => (
      <NewFeatureAvailable appPrimaryColor={CustomColors.TENANT_GREEN} restartApp={action('restart app')} />
    ))
    .add('no new bundle', () => <NewFeatureAvailable appPrimaryColor={CustomColors.TENANT_GREEN} />);

export default stories;
