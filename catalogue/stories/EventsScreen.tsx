/*
 * Registers the events screen with events, without any, and after a failed load. The three share
 * one set of props.
 */
import { EventsScreen } from '@/app/content/events/EventsScreen';
import { Settings } from '@/app/design/church/settings';
import { Templates } from '@/app/navigation/names';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { events, headerImage } from '@/catalogue/fixtures/events';

const props = {
  headerImage,
  template: Templates.EVENT,
  settings: new Settings(),
  items: {},
  onRowPress: action('Event Press 1'),
  onPressShare: action('onPressShare'),
  fetchItemIfNeeded: action('fetchItemIfNeeded'),
};

/**
 * Empty and Failed pass the same empty data. They differ only in onTryAgain, so it is this handler
 * that tells the screen a load has failed.
 */
const stories: StoryFunction = storiesOf =>
  storiesOf('Screens|Events')
    .add('Default', () => <EventsScreen {...props} data={events} />)
    .add('Empty', () => <EventsScreen {...props} data={{}} />)
    .add('Failed', () => <EventsScreen {...props} data={{}} onTryAgain={action('onTryAgain')} />);
export default stories;
