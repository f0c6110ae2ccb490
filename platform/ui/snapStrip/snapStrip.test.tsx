import { fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { SnapStrip } from '.';

const slideWidth = 100;

const Strip = ({ leadingIndex }: { leadingIndex: number }) => (
  <SnapStrip
    testID="strip"
    data={['January', 'February', 'March']}
    renderItem={() => null}
    snapInterval={slideWidth}
    leadingIndex={leadingIndex}
  />
);

test('jumps to a new leading slide, unless the user has swiped there', () => {
  const scrollToOffset = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation();
  render(<Strip leadingIndex={0} />);
  scrollToOffset.mockClear();

  fireEvent(screen.getByTestId('strip'), 'momentumScrollEnd', {
    nativeEvent: { contentOffset: { x: slideWidth } },
  });
  screen.rerender(<Strip leadingIndex={1} />);
  expect(scrollToOffset).not.toHaveBeenCalled();

  screen.rerender(<Strip leadingIndex={2} />);
  screen.rerender(<Strip leadingIndex={1} />);
  expect(scrollToOffset.mock.calls).toEqual([
    [{ offset: 2 * slideWidth, animated: false }],
    [{ offset: slideWidth, animated: false }],
  ]);
});
