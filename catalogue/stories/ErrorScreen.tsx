import { ErrorScreen } from '@/app/shell/failure/ErrorScreen';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';

const stories: StoryFunction = storiesOf =>
  storiesOf('Screens|ErrorScreen').add('default', () => (
    <ErrorScreen
      restartApp={action('restart app')}
      bundleVersion="10.15.1458"
      deviceUuid="00000000-0000-0000-0000-000000000000"
      module="Check-In"
      errorUIValues={{ 'Error String': 'abc', 'Error Number': 123, 'Error Boolean': true }}
    />
  ));

export default stories;
