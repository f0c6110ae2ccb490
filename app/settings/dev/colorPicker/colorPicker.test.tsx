import { fireEvent, render, screen } from '@testing-library/react-native';
import { preloadIcons } from '@/app/design/icons/preloadIcons';
import { ColorPicker } from './ColorPicker';
import { toFixedStripTrailingZeros } from './ColorSliderRow';

const onPickedColor = jest.fn();
const field = (name: string) => screen.getByLabelText(`${name} value`);
const values = () =>
  ['Red', 'Green', 'Blue', 'Hue', 'Saturation %', 'Lightness %'].map(name => field(name).props.value);

async function pick() {
  await fireEvent.press(screen.getByLabelText('Use this color'));
  return onPickedColor.mock.lastCall[0];
}

beforeAll(() => preloadIcons(['cross', 'check-2']));

beforeEach(async () => {
  await render(<ColorPicker initialColor="#336699" onCancel={jest.fn()} onPickedColor={onPickedColor} />);
});

test('sliders and fields change one color together', async () => {
  expect(values()).toEqual(['51', '102', '153', '210', '50', '40']);
  await fireEvent(screen.getByLabelText('Red'), 'valueChange', 152.8);
  expect(values()).toEqual(['153', '102', '153', '300', '20', '50']);
  await fireEvent.changeText(field('Lightness %'), '100');
  expect(await pick()).toBe('#ffffff');
  screen.getByText('Chroma: 0.00');
});

test('a hex text counts from its seventh character on, as it was typed', async () => {
  const hex = screen.getByLabelText('Hex color');
  for (const typed of ['#AbCdE', '#12345G', 'magenta', '#FFF']) {
    await fireEvent.changeText(hex, typed);
    expect(await pick()).toBe('#336699');
  }
  await fireEvent.changeText(hex, '#AbCdE0');
  expect(await pick()).toBe('#AbCdE0');
});

test.each([
  { typed: ['1', '12', '12a'], red: 12 },
  { typed: ['999'], red: 255 },
  { typed: ['-4'], red: 0 },
  { typed: ['', 'red'], red: 51 },
])('the field keeps $typed, which gives red $red', async ({ typed, red }) => {
  await fireEvent(field('Red'), 'focus');
  for (const text of typed) await fireEvent.changeText(field('Red'), text);
  expect(field('Red').props.value).toBe(typed.at(-1));
  expect(Number.parseInt((await pick()).slice(1, 3), 16)).toBe(red);
});

test('a typed percentage is not rounded between two digits', async () => {
  await fireEvent(field('Saturation %'), 'focus');
  for (const text of ['7', '75']) await fireEvent.changeText(field('Saturation %'), text);
  expect(field('Saturation %').props.value).toBe('75');
  await fireEvent(field('Saturation %'), 'blur');
  await fireEvent(screen.getByLabelText('Red'), 'valueChange', 0);
  expect(field('Saturation %').props.value).toBe('100');
});

test.each([
  [45.3333, '45.33'],
  [12.5, '12.5'],
  [50, '50'],
  [100, '100'],
  [0.004, '0'],
])('%d is shown as %s', (number, text) => expect(toFixedStripTrailingZeros(number, 2)).toBe(text));
