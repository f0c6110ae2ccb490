/*
 * Registers one story that draws a FlatButton whose label and loading state come from knobs and
 * whose press goes to a named action.
 */
import { FlatButton } from '@/app/design/buttons/FlatButton';
import { action } from '@/catalogue/engine/action';
import { boolean, text } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Button').add('FlatButton', () => (
    <FlatButton
      label={text('label', 'Press me')}
      onPress={action('onPress')}
      isLoading={boolean('isLoading', false)}
    />
  ));

export default stories;
