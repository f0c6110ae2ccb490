import { fireEvent, render, screen } from '@testing-library/react-native';
import { featureFlags } from '@/app/core/config/flags';
import { MediaStatus } from '@/app/media/kinds';
import { AudioProperty } from './AudioProperty';
import { CallToAction } from './CallToAction';
import { CarouselProperty } from './CarouselProperty';
import { KeyMetricsProperty } from './KeyMetricsProperty';
import { createPropertyProps } from './rowProps.fake';
import { VideoLinkProperty } from './VideoLinkProperty';

const actions = { click: 'open_url' };

test.each([
  [{ type: 'give', header: '' }, 'GIVE'],
  [{ type: 'give', header: 'Give to the building fund today please' }, 'GIVE TO THE BUILDING...'],
  [{ type: 'call_to_action', header: 'Unused', fields: { data: 'Find me a table' } }, 'FIND ME A TABLE'],
])('the button of %j reads %s and runs its action', (fields, label) => {
  const props = createPropertyProps({ ...fields, actions });
  render(<CallToAction {...props} />);
  fireEvent.press(screen.getByText(label));
  expect(props.actionLookup).toHaveBeenCalledWith(actions);
});

test('a giving link takes the place of the action', () => {
  const props = createPropertyProps({ type: 'give', fields: { giving_link: 'give.example' }, actions });
  render(<CallToAction {...props} />);
  fireEvent.press(screen.getByText('GIVE'));
  expect(props.analyticsSaveEvent).toHaveBeenCalledTimes(1);
  expect(props.navigateToGivingLink).toHaveBeenCalledWith('give.example');
  expect(props.actionLookup).not.toHaveBeenCalled();
});

test.each([
  [MediaStatus.LOADING, 0],
  [MediaStatus.READY, 1],
])('an audio row that is %s runs its action %i times', (audioStatus, times) => {
  const props = createPropertyProps({ fields: { data: 'Listen' }, audioStatus, actions });
  render(<AudioProperty {...props} />);
  fireEvent.press(screen.getByText('Listen'));
  expect(props.actionLookup).toHaveBeenCalledTimes(times);
});

test.each([
  ['custom-youtube', 'Watch'],
  [null, 'The talk'],
])('a video row with the icon %s reads %s and opens the player', (icon, label) => {
  jest.spyOn(featureFlags, 'YOUTUBE_MITIGATIONS').mockReturnValue(true);
  const props = createPropertyProps({ fields: { data: 'The talk' }, icon, actions });
  render(<VideoLinkProperty {...props} />);
  fireEvent.press(screen.getByText(label));
  expect(props.playVideo).toHaveBeenCalledTimes(1);
  expect(props.actionLookup).not.toHaveBeenCalled();
});

test.each([
  [CarouselProperty, { images: [] }],
  [CarouselProperty, { images: 'one.jpg' }],
  [CarouselProperty, { images: [7, null] }],
  [KeyMetricsProperty, { metrics: 'many' }],
  [KeyMetricsProperty, { metricsCount: 1, metrics: { col1: {}, col2: { value: '12' } } }],
])('%p renders nothing for %j', (Row, fields) => {
  render(<Row {...createPropertyProps({ fields })} />);
  expect(screen.toJSON()).toBeNull();
});
