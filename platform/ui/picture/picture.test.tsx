import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/platform/network/index.fake';
import { CachedPicture } from '.';
import { CachedPicture as BrowserPicture } from './index.web';

afterEach(fakeNetwork.reset);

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

test.each([
  ['a phone', CachedPicture],
  ['a browser', BrowserPicture],
])('in %s, a picture that failed is loaded again once the network returns', (_, Picture) => {
  render(<Picture source={{ uri: 'https://church.example/a.jpg' }} testID="card" />);
  const connect = (isConnected: boolean) => act(() => fakeNetwork.connect(isConnected));
  const findPicture = () =>
    screen.UNSAFE_root.findAll(({ props, type }) => typeof type === 'string' && !!props.onError)[0];
  const first = findPicture();
  const fail = () => act(() => findPicture()!.props.onError({ nativeEvent: {} }));

  fail();
  connect(false);
  connect(true);
  const second = findPicture();
  expect(second).toBeDefined();
  expect(second).not.toBe(first);

  // It doesn't exist.
  fail();
  expect(findPicture()).toBe(Picture === CachedPicture ? second : undefined);
});
