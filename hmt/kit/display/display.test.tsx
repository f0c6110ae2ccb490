import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { renderInModule } from '@/hmt/kit/renderInModule.fake';
import { encodeCode128 } from './encodeCode128';
import { HorizontalPager, type HorizontalPagerHandle } from './HorizontalPager';

test.each([
  // Start, three characters, the check character and the stop sign
  ['FID', /^11010010000(?:[01]{11}){4}1100011101011$/],
  ['', undefined],
  ['Müller', undefined],
])('the barcode of "%s"', (value, bars) => {
  const code = encodeCode128(value);
  if (bars) expect(code).toMatch(bars);
  else expect(code).toBeUndefined();
});

test('the pager steps and swipes from page to page, and reports each change once', () => {
  const pager = createRef<HorizontalPagerHandle>();
  const onIndexChange = jest.fn();
  renderInModule(
    <HorizontalPager ref={pager} onIndexChange={onIndexChange} width={400}>
      <KitText testID="page">first</KitText>
      <KitText>second</KitText>
      <KitText>third</KitText>
    </HorizontalPager>,
  );
  const rest = (x: number) =>
    fireEvent(screen.getByTestId('page'), 'momentumScrollEnd', { nativeEvent: { contentOffset: { x } } });
  act(() => {
    pager.current?.decrementIndex();
    pager.current?.incrementIndex();
    pager.current?.incrementIndex();
  });
  rest(800);
  rest(401);
  act(() => pager.current?.incrementIndex());
  act(() => pager.current?.incrementIndex());
  expect(onIndexChange.mock.calls.flat()).toEqual([1, 2, 1, 2]);
});
