import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Settings } from '@/app/design/church/settings';
import { preloadIcons } from '@/app/design/icons/preloadIcons';
import { type AudioPlayerState, audioPlayerInitialState } from '@/app/media/audio/audioPlayer';
import type { ItemProperty } from '@/app/storage/content/rows';
import { DeviceUtil } from '@/platform/device';
import { fakeKeyboard } from '@/platform/keyboard/index.fake';
import { ItemPropertyList, type PropertyListServices } from './ItemPropertyList';

const phone: ItemProperty = {
  uuid: 'phone',
  item: 'anna',
  type: 'default',
  position: 0,
  header: 'Phone',
  icon: 'call-1',
  bos: '{"data":"555-0101"}',
  actions: '{"click":"call"}',
  hide: 0,
  action_bar: null,
  action_bar_dup: 0,
};

function show(
  fields: Partial<ItemProperty>,
  settings = new Settings(),
  audio_player: Partial<AudioPlayerState> = {},
) {
  const handler = jest.fn();
  const services = {
    settings,
    audio_player: { ...audioPlayerInitialState, ...audio_player },
    actionLookup: jest.fn(() => handler),
    analyticsSaveEvent: jest.fn(),
    propertyToClipboard: jest.fn(),
  };
  render(
    <ItemPropertyList
      {...(services as Partial<PropertyListServices> as PropertyListServices)}
      properties={[{ ...phone, ...fields }]}
    />,
  );
  return { ...services, handler };
}

beforeAll(() => preloadIcons(['call-1']));
afterEach(() => jest.restoreAllMocks());

const facetime = { actions: '{ "click" : "facetime" }' };

test.each<[Partial<ItemProperty>, 'ios' | 'android', boolean]>([
  [{ action_bar: 0 }, 'android', true],
  [{ hide: 1 }, 'ios', false],
  [{ action_bar: 2 }, 'ios', false],
  [{ action_bar: 2, action_bar_dup: 1 }, 'ios', true],
  [facetime, 'ios', true],
  [facetime, 'android', false],
])('a property with %j on %s is listed: %s', (fields, os, isListed) => {
  jest.replaceProperty(DeviceUtil, 'os', os);
  show(fields);
  expect(screen.queryByText('555-0101') !== null).toBe(isListed);
});

test.each([
  ['hologram', { title: 'Title', data: 'Data' }, 'Title'],
  ['text', { title: { a: 1 }, data: 'Data' }, 'Data'],
  ['address', { street: '3 Mill Lane', city: 'Ashby', state: ['x'], zip: 1010 }, '3 Mill Lane \nAshby 1010'],
  [
    'timeframe',
    { start_time: '2018-11-21T00:00:00Z', all_day: true },
    'All day\nWednesday, November 21, 2018',
  ],
])('a "%s" row with %j reads %j', (type, data, text) => {
  show({ type, bos: JSON.stringify(data) });
  expect(screen.getByText(text)).toBeVisible();
});

test.each([
  ['Phone', 0, 'Phone'],
  ['Phone', 1, undefined],
  ['   ', 0, undefined],
  ['Our youtube channel', 0, 'YouTube'],
])('the header %j, with the hiding setting enabled = %d, reads %j', (header, enabled, text) => {
  const id = 'ui.property.headers.hide';
  show({ header }, new Settings(new Map([[id, { id, val: 'true', val_type: 'boolean', enabled }]])));
  expect(screen.getByRole('button')).toHaveTextContent(`${text ?? ''}555-0101`);
});

test("a press sends its event and runs the row's action; the church's data can't replace props, ids or callbacks", () => {
  const data = {
    data: '555-0101',
    type: 'x',
    uuid: 'x',
    actionLookup: 'x',
    disabled: true,
    defaultAction: 'x',
  };
  const { analyticsSaveEvent, actionLookup, handler } = show({ bos: JSON.stringify(data) });
  fireEvent.press(screen.getByRole('button'));
  expect(analyticsSaveEvent.mock.calls).toEqual([
    [{ event: 'TakeAction', attributes: { UUID: 'phone', Type: 'default', Source: 'Property List' } }],
  ]);
  expect(actionLookup).toHaveBeenCalledWith({ click: 'call' });
  expect(handler.mock.calls).toMatchObject([[{ data: '555-0101', uuid: 'phone', itemUuid: 'anna' }]]);
});

test.each([
  ['sermon.mp3', false],
  ['songs.mp3', true],
])('while the player loads sermon.mp3, the row of %s in the same item takes a press: %s', (url, isButton) => {
  show({ type: 'audio', bos: JSON.stringify({ url, data: 'Listen' }) }, undefined, {
    playingStatuses: { anna: 'LOADING' },
    uiPlayer: { title: 'Anna', audioFileUrl: 'sermon.mp3' },
  });
  expect(screen.queryByRole('button') !== null).toBe(isButton);
});

test('a row without an action is no button: a tap closes the keyboard, and a long press copies', () => {
  fakeKeyboard.reset();
  const { analyticsSaveEvent, propertyToClipboard } = show({ actions: null });
  const text = screen.getByText('555-0101');
  expect(screen.queryByRole('button')).toBeNull();
  act(() => fakeKeyboard.show(300));
  fireEvent.press(text);
  fireEvent.press(text);
  expect(fakeKeyboard.dismissed).toBe(1);
  fireEvent(text, 'longPress');
  expect(propertyToClipboard.mock.calls).toMatchObject([[{ data: '555-0101' }]]);
  expect(analyticsSaveEvent).not.toHaveBeenCalled();
});
