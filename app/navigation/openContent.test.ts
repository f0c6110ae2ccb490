import { ContentNavigator, getTestIDForTab, makeParams } from './openContent';
import { makeRoute } from './tabs';

const container = (type: string) => ({ uuid: 'a', type });
const profile = { isProfileEnabled: true, shouldShowMyList: true };

function start(options = profile) {
  const dispatch = jest.fn();
  const sendStackNavigatorEvent = jest.fn();
  const content = new ContentNavigator({ dispatch }, options, { analytics: { sendStackNavigatorEvent } });
  const opened = () => dispatch.mock.calls.map(([{ type, payload }]) => [type, payload.name, payload.params]);
  return { content, opened, sendStackNavigatorEvent };
}

test.each([
  ['default', profile, 'tab', makeParams(container('default'))],
  ['messages', profile, 'ProfileScreen', undefined],
  ['messages', { ...profile, isProfileEnabled: false }, 'tab', makeParams(container('messages'))],
  ['favorites', profile, 'ProfileScreen', { tabKey: 'MY_LIST' }],
  ['favorites', { ...profile, shouldShowMyList: false }, 'tab', makeParams(container('favorites'))],
])('a container of type "%s" with %j opens as "%s"', (type, options, name, params) => {
  const { content, opened, sendStackNavigatorEvent } = start(options);
  content.open('tab', container(type));
  expect(opened()).toEqual([['PUSH', name, params]]);
  expect(sendStackNavigatorEvent).toHaveBeenCalledTimes(1);
});

test('of several presses within half a second one opens something', () => {
  jest.useFakeTimers();
  const { content, opened } = start();
  for (const pause of [0, 100, 500]) {
    jest.advanceTimersByTime(pause);
    content.open('tab', container('default'));
  }
  expect(opened()).toHaveLength(2);
  jest.useRealTimers();
});

test('what opens without a transition is opened once, and no view is counted', () => {
  const { content, opened, sendStackNavigatorEvent } = start();
  content.open('tab', container('default'), true);
  const params = { ...makeParams(container('default')), openKey: 'skip_transition_animation_a' };
  expect(opened()).toEqual([['NAVIGATE', 'tab', params]]);
  expect(sendStackNavigatorEvent).not.toHaveBeenCalled();
});

test.each([
  ['events', 'tab-2'],
  ['give', ''],
])('a tab of type "%s" has the test id "%s"', (type, id) => {
  expect(getTestIDForTab(makeRoute(container(type)), 2)).toBe(id);
});
