/*
 * Renders `UuidListView` with small probe rows in place of the real ones and checks what an owner
 * relies on: which rows render again, what a press returns, and how keyboard and width changes
 * reach the rows. The probes either report to the shared `rendered` spy or print the props they
 * got, so assertions read calls or text. Where rows matter, a test awaits `settled()` first. The
 * last table skips rendering and asks `getTemplate` directly.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Settings } from '@/app/design/church/settings';
import { DeviceUtil } from '@/platform/device';
import { fakeKeyboard } from '@/platform/keyboard/index.fake';
import { CachedPicture } from '@/platform/ui/picture';
import { Text } from '@/platform/ui/text';
import { getTemplate } from './rows/getTemplate';
import type { RowProps } from './rows/rowProps';
import { settled } from './settled.fake';
import { UuidListView } from './TemplateListView';

// Jest hoists this call above the imports, so the factory has to load the fake itself instead of
// using an imported name.
jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);

const rowsNamed = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ uuid: `row ${index}`, type: 'item', name: `Row ${index}` }));

const settings = new Settings();
/**
 * Gets one call for each render of a `Row`. A row that `memo` skips leaves no call, which is how
 * the tests see that it was left alone.
 */
const rendered = jest.fn();

function Row({ name, last, onRowPress, route, rowId }: RowProps) {
  // The suffix makes a change of `last` visible, since the name alone would be the same before and
  // after.
  rendered(last ? `${name}, the last` : name);
  return <Text onPress={() => onRowPress?.(route, rowId)}>{name}</Text>;
}

const Caption = ({ tidbit, placeholderImageUrl }: RowProps) => (
  <Text>{[tidbit, placeholderImageUrl].join()}</Text>
);

const Width = ({ viewWidth }: RowProps) => <Text>{viewWidth} wide</Text>;

type Props = Partial<Parameters<typeof UuidListView>[0]>;
const listOf = (props: Props) => (
  <UuidListView settings={settings} rowTemplate={Row} data={rowsNamed(5)} {...props} />
);

const scrollView = () => screen.getByTestId('listView');

beforeEach(() => rendered.mockClear());

// Rows 0 to 3 keep their record objects and their index, so `memo` skips them. Row 4 renders again
// because its `isLast` turns from true to false. The old records must be spread in as they are:
// equal copies would be new objects and would render every row.
test('a new page re-renders none of the old rows but the last', async () => {
  const data = rowsNamed(5);
  render(listOf({ data, onRowPress: () => {} }));
  await settled();
  expect(rendered).toHaveBeenCalledWith('Row 4, the last');
  rendered.mockClear();
  // The owner re-renders, and so passes new functions too.
  screen.rerender(listOf({ data: [...data, ...rowsNamed(7).slice(5)], onRowPress: () => {} }));
  await settled();
  // A set, because neither the order of the renders nor a repeated render of the same row matters
  // here.
  expect(new Set(rendered.mock.calls.flat())).toEqual(new Set(['Row 4', 'Row 5', 'Row 6, the last']));

  rendered.mockClear();
  // Row 0 has the same record and index as before, so only the new `extraData` can make it render.
  screen.rerender(listOf({ data, extraData: 'another choice' }));
  await settled();
  expect(rendered).toHaveBeenCalledWith('Row 0');
});

test('a press hands back the record, with its place in the list', async () => {
  const onRowPress = jest.fn();
  render(listOf({ onRowPress }));
  await settled();
  fireEvent.press(screen.getByText('Row 3'));
  // `rowTestID` exists because the record's type is `item`. The second argument is the index as
  // text, not the uuid.
  const route = { ...rowsNamed(5)[3], source: 'listview', rowTestID: 'list3' };
  expect(onRowPress).toHaveBeenCalledWith(route, '3');
});

test('what a record says wins over what its list says', async () => {
  // The second record has no `tidbit` key, so the list's value shows through. A key that is
  // present but undefined would still win, because the record is spread last.
  const data = [{ uuid: 'a', tidbit: 'own' }, { uuid: 'b' }];
  const rowProps = { tidbit: 'shared', placeholderImageUrl: 'church' };
  render(listOf({ data, rowProps, rowTemplate: Caption }));
  await settled();
  expect(screen.getByText('own,church')).toBeTruthy();
  expect(screen.getByText('shared,church')).toBeTruthy();
});

// iOS gets the keyboard's height as a content inset, Android as padding of the content. Each
// `bottom` is a function so that it reads the props anew after the keyboard has moved.
test.each([
  ['ios', () => scrollView().props.contentInset.bottom],
  ['android', () => StyleSheet.flatten(scrollView().props.contentContainerStyle).paddingBottom],
] as const)('the last rows stay above the keyboard on %s', (os, bottom) => {
  jest.replaceProperty(DeviceUtil, 'os', os);
  render(listOf({}));
  act(() => fakeKeyboard.show(300));
  expect(bottom()).toBe(300);
  act(() => fakeKeyboard.hide());
  expect(bottom()).toBe(0);
});

test('rows are laid out for the width that the list has come to', async () => {
  render(listOf({ rowTemplate: Width, screenWidth: 320, data: rowsNamed(1) }));
  await settled();
  expect(screen.getByText('320 wide')).toBeTruthy();
  jest.useFakeTimers();
  // Each width waits 100 ms. The 500 is dropped when 600 arrives after 60 ms. The 0 arrives 60 ms
  // later and is ignored without clearing the timer, so 600 takes effect 40 ms after that.
  for (const width of [500, 600, 0]) {
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width } } });
    act(() => jest.advanceTimersByTime(60));
  }
  jest.useRealTimers();
  await settled();
  // Covered by another screen, a list has no width in a browser.
  expect(screen.getByText('600 wide')).toBeTruthy();
});

// The difference is 0.43, less than one pixel, so no timer starts. Otherwise the new width would
// become the list's key and remount every row.
test('a width that differs only by rounding leaves the list as it is', async () => {
  render(listOf({ screenWidth: 411.43 }));
  await settled();
  rendered.mockClear();
  jest.useFakeTimers();
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width: 411 } } });
  act(() => jest.advanceTimersByTime(100));
  jest.useRealTimers();
  await settled();
  expect(rendered).not.toHaveBeenCalled();
});

test('a picture is above the rows, 16 to 9', async () => {
  const headerImage = 'https://church.example/top.jpg';
  render(listOf({ headerImage, screenWidth: 375, data: [] }));
  await settled();
  const { source, style } = screen.UNSAFE_getByType(CachedPicture).props;
  expect(source).toEqual({ uri: headerImage });
  // 375 × 9 / 16 is 210.9, rounded down to 210. The style is an array, hence the search for one
  // entry.
  expect(style).toContainEqual({ height: 210 });
});

// Names without a row of their own, and null, fall back to the text row.
test.each([
  ['list-72dp-thumb', 'ThumbSquareListItem'],
  ['list-44dp-icon', 'IconListItem'],
  ['list-132dp-photo', 'PhotoLabelListItem'],
  ['list-90dp-section', 'EventListItem'],
  ['list-44dp-selection', 'TextListItem'],
  ['list-1000dp', 'TextListItem'],
  [null, 'TextListItem'],
])('template %s renders %s', (template, name) => expect(getTemplate(template).name).toBe(name));
