import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ImpactCard, type ImpactCardProps } from './ImpactCard';
import { KeyMetrics } from './KeyMetrics';

const metrics = { col1: { value: '85' }, col2: { value: 6 }, col3: { title: 'cooks' } };

const card = (changes: Partial<ImpactCardProps> = {}) => (
  <ImpactCard
    uuid="stove"
    isFirst={false}
    featured={false}
    title="Two burners"
    description=""
    actionButtonText=""
    actionButtonBgColor="teal"
    previewBgColor="teal"
    previewUri="https://church.example/stove.jpg"
    keyMetrics={{ metrics }}
    showKeyMetrics
    showTitle
    viewablePercentage={0}
    onPressCard={() => {}}
    {...changes}
  />
);

function expectLook(inset: number, veil: number) {
  expect(screen.getByTestId('impactFrame')).toHaveStyle({ left: inset });
  expect(screen.getByTestId('impactVeil')).toHaveStyle({ opacity: veil });
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('it brightens and grows once it has been seen, and a recycled cell starts as its new card requires', () => {
  render(card());
  expectLook(10, 0.8);

  screen.rerender(card({ viewablePercentage: 100 }));
  expectLook(10, 0.8);
  act(() => jest.advanceTimersByTime(1100));
  expectLook(0, 0.4);

  screen.rerender(card({ uuid: 'roof' }));
  expectLook(10, 0.8);

  screen.rerender(card({ viewablePercentage: 100 }));
  expectLook(0, 0.4);
});

test('a card that becomes the first is edge to edge and bright at once', () => {
  render(card());
  screen.rerender(card({ isFirst: true, previewUri: '' }));
  expect(screen.getByTestId('impactFrame')).toHaveStyle({ left: 0 });
  expect(screen.getByTestId('impactVeil').props.style.opacity).toBeCloseTo(0.3);
});

test.each([
  [{}, 400],
  [{ showKeyMetrics: false }, 300],
  [{ keyMetrics: null }, 300],
  [{ keyMetrics: { metricsCount: 2, metrics: { col3: metrics.col3 } } }, 300],
])('with %j, a card 400 wide is %i high', (changes, minHeight) => {
  render(card(changes));
  fireEvent(screen.getByTestId('impactCard'), 'layout', { nativeEvent: { layout: { width: 400 } } });
  expect(screen.getByTestId('impactCard')).toHaveStyle({ minHeight });
});

test('a card without texts has no veil, and screen readers can still open it', () => {
  const onPressCard = jest.fn();
  render(card({ showTitle: false, onPressCard }));
  expect(screen.queryByTestId('impactVeil')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Two burners' }));
  expect(onPressCard).toHaveBeenCalledTimes(1);
});

test.each([
  [0, []],
  [1, ['85']],
  [2, ['85', '6']],
  [5, ['85', '6', 'cooks']],
  [undefined, ['85', '6', 'cooks']],
])('key metrics with a count of %s show %j', (metricsCount, texts) => {
  render(<KeyMetrics keyMetrics={{ metricsCount, metrics }} />);
  expect(screen.queryAllByText(/./).map(text => text.props.children)).toEqual(texts);
});

test.each([
  ['1,877', 26],
  ['$1,250,000', 15],
])('the figure %s is set in size %i, so that it fits its column', (value, fontSize) => {
  render(<KeyMetrics keyMetrics={{ metrics: { ...metrics, col1: { value } } }} />);
  expect(screen.getByText(value)).toHaveStyle({ fontSize });
});

test.each([
  ['#1173BC', '#FFFFFF'],
  ['#FFAA00', '#000000'],
])('key metrics on %s are written in %s', (backgroundColor, color) => {
  render(<KeyMetrics keyMetrics={{ metrics }} backgroundColor={backgroundColor} />);
  for (const text of screen.getAllByText(/./)) expect(text).toHaveStyle({ color });
});
