import { FlatButton } from '../../app/design/buttons/FlatButton';
import { action } from '../engine/action';
import { boolean, text } from '../engine/knobs';
import type { StoryFunction } from '../engine/stories';

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Button').add('FlatButton', () => (
    <FlatButton
      label={text('label', 'Press me')}
      onPress={action('onPress')}
      isLoading={boolean('isLoading', false)}
    />
  ));

export default stories;
