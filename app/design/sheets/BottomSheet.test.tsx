/*
 * Tests the sheet's slide and the ways to close it, under fake timers. `wait` moves the clock
 * inside `act`, and `place` reads the sheet's transform or notices that nothing is rendered. The
 * main table flips `isOpen` at chosen moments, some in mid-slide, and checks only where the sheet
 * comes to rest. The other tests cover the first frame of a new opening, the calls to `onDone` and
 * what the header shows.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { back } from '@/platform/back/index.fake';
import { Text } from '@/platform/ui/text';
import { BottomSheet } from './BottomSheet';
import { useSlide } from './useSlide';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const sheet = (isOpen: boolean) => (
  <BottomSheet isOpen={isOpen} title="Title" onDone={() => {}}>
    <Text>Inside</Text>
  </BottomSheet>
);

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/** Where the sheet is in the end: 0 points below its open place, or nowhere at all. */
function place() {
  // A closed sheet must leave the tree altogether, not just move out of view.
  if (!screen.toJSON()) return 'gone';
  const { transform } = screen.getByTestId('sheet').props.style;
  return transform[0].translateY === 0 ? 'up' : 'on its way';
}

// Milliseconds after each of which `isOpen` turns, and where the sheet must be when all is still.
const early = 100;
const late = 480;
/**
 * Must outlast a whole slide, or the rows that turn at rest would turn in mid-slide instead.
 */
const atRest = 1500;
// Each number is the wait before one more turn, starting from closed: [0, atRest, early] opens at
// once, closes after 1500 ms and opens again 100 ms later, so the sheet must end up. An odd number
// of turns ends open, an even one gone.
test.each([
  ['opened', [0], 'up'],
  ['opened and closed', [0, atRest], 'gone'],
  ['closed early while it opens', [0, early], 'gone'],
  ['closed late while it opens', [0, late], 'gone'],
  ['closed and opened again while it opens', [0, early, early], 'up'],
  ['opened again early while it closes', [0, atRest, early], 'up'],
  ['opened again late while it closes', [0, atRest, late], 'up'],
  ['opened and closed again while it closes', [0, atRest, early, early], 'gone'],
  ['three times while it opens', [0, early, early, early], 'gone'],
])('a sheet that is %s', (_, turns, expected) => {
  let isOpen = false;
  render(sheet(isOpen));
  expect(place()).toBe('gone');
  for (const pause of turns) {
    wait(pause);
    isOpen = !isOpen;
    screen.rerender(sheet(isOpen));
  }
  // State updates are rendered when `act` ends, so a slide that one of them starts after the first
  // wait gets the second one to finish.
  wait(atRest);
  wait(atRest);
  expect(place()).toBe(expected);
});

test('a sheet that was closed on its way up starts its next opening out of sight', () => {
  const frames: string[] = [];
  const { rerender } = renderHook(
    (isOpen: boolean) => {
      const { offset, backdropOpacity } = useSlide(isOpen, 300);
      // Serializing an animated value gives its current number.
      frames.push(JSON.stringify([offset, backdropOpacity]));
    },
    { initialProps: true },
  );
  rerender(false);
  wait(atRest);
  // Drops the frames recorded so far, so that index 0 is the first render of the new opening.
  frames.length = 0;
  rerender(true);
  // The offset is the full distance of 300 passed to `useSlide`, and the backdrop's opacity is 0.
  expect(frames[0]).toBe('[300,0]');
});

test('the header’s action, the backdrop and the back key say that the user is done', () => {
  const onDone = jest.fn();
  const { rerender } = render(<BottomSheet isOpen onDone={onDone} />);
  const backdrop = screen.getByRole('button', { name: 'Close' });
  // The second half of a double press on what has opened the sheet
  fireEvent.press(backdrop);
  expect(onDone).not.toHaveBeenCalled();
  wait(atRest);
  fireEvent.press(backdrop);
  fireEvent.press(screen.getByText('Done'));
  back.press();
  // One call each from the backdrop, the Done button and the back key; the early press is not
  // among them.
  expect(onDone).toHaveBeenCalledTimes(3);
  // Without `isOpen` the back key must no longer reach `onDone`, so the count stays at three.
  rerender(<BottomSheet onDone={onDone} />);
  back.press();
  expect(onDone).toHaveBeenCalledTimes(3);
});

test.each([
  ['neither title nor onDone', {}, []],
  ['only a title', { title: 'Title' }, ['Title']],
  ['both, but no header', { title: 'Title', onDone() {}, noHeader: true }, []],
])('%s', (_, props, expected) => {
  render(<BottomSheet isOpen {...props} />);
  expect(['Title', 'Done'].filter(text => screen.queryByText(text))).toEqual(expected);
});
