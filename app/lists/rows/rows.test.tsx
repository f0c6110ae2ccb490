/*
 * Renders single rows and month headers and checks what a user would notice: the picture chosen,
 * the lines a title may take, the row's height, its spoken state and where a press goes. Most
 * cases pass through `renderRow`, which fills in the required props, and then query `screen`,
 * which belongs to the latest render. That is why a test can render twice and look at the second
 * row only. The last test calls the picture's load handlers by hand and counts the pending timers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { Settings } from '@/app/design/church/settings';
import * as Images from '@/app/images/images';
import { EventSectionHeader } from '@/app/lists/EventSectionHeader';
import { CachedPicture } from '@/platform/ui/picture';
import { EventListItem } from './EventListItem';
import { MessageListItem } from './MessageListItem';
import { PhotoListItem } from './PhotoListItem';
import type { TemplateProps } from './rowProps';
import { SelectionListItem } from './SelectionListItem';
import { TextListItem, ThumbSquareListItem, ThumbWideListItem } from './textRows';

const settings = new Settings();
/**
 * The case's own props are spread last, so they can replace the default name and settings.
 */
const renderRow = (Row: ComponentType<TemplateProps>, row: Partial<TemplateProps>) =>
  render(<Row name="Seeds" settings={settings} {...row} />);

/**
 * Finds rows with the role of a button only; a `SelectionListItem` is looked up as a checkbox
 * instead.
 */
const row = () => screen.getByRole('button');
const styleOfRow = () => StyleSheet.flatten(row().props.style);

/**
 * Gives the JSON form of a picture list: `images('own')` holds one object whose `sqr` is
 * "own/sqr", so an expected value names both the source and the format.
 */
const images = (name: string) =>
  JSON.stringify([Object.fromEntries(['lmw', 'sqr', 'nat'].map(format => [format, `${name}/${format}`]))]);
const own = { images: images('own') };
const parent = { parentImages: images('parent') };
const video = { videoThumbUrl: 'video' };
const church = { placeholderImageUrl: 'church' };
const isAudio = true;

// Most cases also pass sources of lower rank, which shows the order: own picture, video, list,
// church, app. A recording without its own picture skips those of the list and the church.
test.each<[string, ComponentType<TemplateProps>, Partial<TemplateProps>, unknown]>([
  ['its own picture', ThumbSquareListItem, { ...own, ...video, ...parent }, 'own/sqr'],
  ['its own, wide', ThumbWideListItem, own, 'own/lmw'],
  ['its own, as it was taken', PhotoListItem, own, 'own/nat'],
  ['that of its video', ThumbSquareListItem, { ...video, ...parent, ...church }, 'video'],
  ['that of its list', ThumbSquareListItem, { ...parent, ...church }, 'parent/sqr'],
  [
    'that of its list, when its own can not be read',
    ThumbWideListItem,
    { images: '{', ...parent },
    'parent/lmw',
  ],
  ["the church's own", ThumbSquareListItem, church, 'church'],
  ["the app's own", ThumbWideListItem, {}, Images.placeholder_lmw],
  ['that of recordings', PhotoListItem, { isAudio, ...parent, ...church }, Images.audioCardDefaultTrans],
  ['its own, also of a recording', ThumbSquareListItem, { isAudio, ...own }, 'own/sqr'],
])('a row shows %s', (_, Row, changes, picture) => {
  renderRow(Row, { uuid: 'seeds', ...changes });
  // The props are read from the component itself because the choice of picture isn't visible as
  // text. A string is expected wrapped as a `uri`, a bundled image as it is.
  const { source, recyclingKey } = screen.UNSAFE_getByType(CachedPicture).props;
  expect(source).toEqual(typeof picture === 'string' ? { uri: picture } : picture);
  expect(recyclingKey).toBe('seeds');
});

test.each<[string, ComponentType<TemplateProps>, Partial<TemplateProps>, number]>([
  ['a title alone', TextListItem, { subtitle: '' }, 2],
  ['a title with a subtitle', TextListItem, { subtitle: 'Mark 4' }, 1],
  ['a message with a caption', MessageListItem, { caption: 'Oct 15' }, 1],
  ['a message with its second caption alone', MessageListItem, { secondaryCaption: 'Survey' }, 2],
])('%s has at most so many lines: %4$d, and twice as many in large text', (_, Row, changes, lines) => {
  const window = Dimensions.get('window');
  // `act` lets the mounted row render again with the new scale. The rest of the window is kept as
  // it was.
  const setTextSize = (fontScale: number) => act(() => Dimensions.set({ window: { ...window, fontScale } }));
  // `Dimensions` outlives a test, so without this a case would start with the scale of 2 that the
  // one before it left.
  setTextSize(1);
  renderRow(Row, changes);
  expect(screen.getByText('Seeds').props.numberOfLines).toBe(lines);
  setTextSize(2);
  expect(screen.getByText('Seeds').props.numberOfLines).toBe(2 * lines);
});

// A subtitle raises the minimum from 72 to 97, while a photo row has a fixed height that is
// checked for a list width of 375.
test('rows are as high as what they show', () => {
  renderRow(MessageListItem, {});
  expect(styleOfRow().minHeight).toBe(72);
  renderRow(MessageListItem, { subtitle: 'Mark 4' });
  expect(styleOfRow().minHeight).toBe(97);
  renderRow(PhotoListItem, { viewWidth: 375 });
  expect(styleOfRow()).toMatchObject({ width: 375, height: 154 });
});

test('a row to choose says whether it is chosen', () => {
  renderRow(SelectionListItem, { route: { uuid: 'seeds', selected: true } });
  expect(screen.getByRole('checkbox', { checked: true, name: 'Seeds' })).toBeTruthy();
  // A route without `selected` must be announced as unchecked.
  renderRow(SelectionListItem, { route: { uuid: 'seeds' } });
  expect(screen.getByRole('checkbox', { checked: false })).toBeTruthy();
});

// With a route, the list's handler gets the route and the row's id. Without a list, `onPress` gets
// the uuid alone.
test('a press on an event reaches its list, or whoever stands in for one', () => {
  const onRowPress = jest.fn();
  const onPress = jest.fn();
  const route = { uuid: 'picnic' };
  renderRow(EventListItem, { route, rowId: '3', onRowPress });
  fireEvent.press(row());
  expect(onRowPress).toHaveBeenCalledWith(route, '3');
  render(<EventListItem uuid="picnic" settings={settings} onPress={onPress} />);
  fireEvent.press(row());
  expect(onPress).toHaveBeenCalledWith('picnic');
});

test('events are below their month', () => {
  // The digits after the "s", read as seconds since 1970, fall on 21 March 2019, far enough from
  // the month's ends that no time zone changes the heading.
  render(<EventSectionHeader section={{ key: 's1553166000' }} />);
  expect(screen.getByRole('header', { name: 'MARCH 2019' })).toBeTruthy();
  render(<EventSectionHeader section={{ key: '' }} />);
  expect(screen.toJSON()).toBeNull();
});

test('a picture that never arrives keeps the app busy for half a minute, and one that has no longer', () => {
  // Must come before the render, so that the row's timers are the fake ones that can be counted.
  jest.useFakeTimers();
  renderRow(PhotoListItem, { ...own, capturingScreenshot: true });
  const picture = screen.UNSAFE_getByType(CachedPicture).props;
  picture.onLoadStart();
  jest.advanceTimersByTime(30_000);
  // After exactly 30 seconds the timer is still pending; a second later it must be gone.
  expect(jest.getTimerCount()).toBe(1);
  jest.advanceTimersByTime(1000);
  expect(jest.getTimerCount()).toBe(0);
  // A second start sets a new timer, and this time the arrival of the picture clears it at once.
  picture.onLoadStart();
  picture.onLoad();
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
