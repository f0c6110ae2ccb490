import { fireEvent, render, screen } from '@testing-library/react-native';
import { ImageCarousel } from './ImageCarousel';

function show(images: string[]) {
  const happened: string[] = [];
  render(
    <ImageCarousel
      imageCarousel={{ title: 'The kitchen', images }}
      uuid="kitchen"
      analyticsSaveEvent={({ event, attributes }) =>
        happened.push(`${event} ${attributes?.UUID} ${attributes?.State}`)
      }
      openImageModal={url => happened.push(`open ${url}`)}
    />,
  );
  return happened;
}

test('shows at most six pictures, and reports a press before it opens the picture', () => {
  const happened = show(['a', 'b', 'c', 'a', 'b', 'c', 'd']);
  expect(screen.getByText('THE KITCHEN')).toBeTruthy();
  expect(screen.getAllByRole('button')).toHaveLength(6);
  fireEvent.press(screen.getByLabelText('Picture 2 of 6'));
  expect(happened).toEqual(['ImageCarouselExpandImage kitchen b', 'open b']);
});

test.each([
  [275, 'false'],
  [464.6, 'true'],
  [465, 'true'],
])('a swipe that ends at %d reports the end as %s', (x, isAtEnd) => {
  const happened = show(['a', 'b', 'c']);
  const nativeEvent = {
    contentOffset: { x },
    contentSize: { width: 840 },
    layoutMeasurement: { width: 375 },
  };
  fireEvent(screen.getByTestId('imageCarouselStrip'), 'momentumScrollEnd', { nativeEvent });
  expect(happened).toEqual([`SwipeImageCarousel kitchen ${isAtEnd}`]);
});

test('a single picture is a square across the width, without a strip', () => {
  show(['a']);
  fireEvent(screen.getByTestId('imageCarousel'), 'layout', { nativeEvent: { layout: { width: 375 } } });
  expect(screen.getByRole('button')).toHaveStyle({ width: 345, height: 345 });
  expect(screen.queryByTestId('imageCarouselStrip')).toBeNull();
});
