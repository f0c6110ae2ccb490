/*
 * Registers two stories from one fixture. The long label replaces the fixture's fields object as a
 * whole, since a spread does not merge nested objects.
 */
import { CallToAction } from '@/app/content/item/properties/CallToAction';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { callToActionFixture } from '@/catalogue/fixtures/callToAction';

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|CallToAction')
    .add('Short label', () => <CallToAction {...callToActionFixture} />)
    .add('Long label', () => (
      <CallToAction {...callToActionFixture} fields={{ data: 'THIS IS A LONG WIDTH TITLE' }} />
    ));
export default stories;
