import { fireEvent, render, screen } from '@testing-library/react-native';
import { CachedPicture } from '.';

test('a picture has its name for a screen reader, and says when it can’t be loaded', () => {
  const onError = jest.fn();
  render(
    <CachedPicture
      source={{ uri: 'https://church.example/a.jpg' }}
      accessibilityLabel="Choir"
      onError={onError}
    />,
  );
  fireEvent(screen.getByLabelText('Choir'), 'error', { nativeEvent: { error: '404' } });
  expect(onError).toHaveBeenCalledWith();
});

test('without a name it is passed over', () => {
  render(<CachedPicture source={1} testID="ornament" />);
  expect(screen.getByTestId('ornament').props).toMatchObject({ accessible: false, accessibilityLabel: '' });
});
