import { act, render, screen } from '@testing-library/react-native';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { CachedPicture } from '@/platform/ui/picture';
import { Avatar } from './Avatar';

test.each([
  [undefined, undefined],
  [0, undefined],
  [9, ' 9 '],
  [10, ' 9+ '],
])('%s news are told by the badge %j', (badgeCount, badge) => {
  render(<Avatar size={50} badgeCount={badgeCount} />);
  expect(screen.queryByText(/./)?.props.children).toBe(badge);
});

test.each([
  ['#E51B00', '#262626'],
  ['#BA1309', '#262626'],
  ['#1173BC', '#FFFFFF'],
])('on a church in %s the badge counts in %s', (backgroundColor, color) => {
  render(<Avatar size={50} badgeCount={1} backgroundColor={backgroundColor} />);
  expect(screen.getByText(/1/)).toHaveStyle({ color });
});

test('a picture that can not be loaded leaves the silhouette, until there is another one', () => {
  render(<Avatar size={50} imageUri="https://example.org/lost.jpg" />);
  act(() => screen.UNSAFE_getByType(CachedPicture).props.onError());
  expect(screen.UNSAFE_getByType(SvgIcon).props.name).toBe('DefaultProfileAvatar');
  screen.rerender(<Avatar size={50} imageUri="file:///new.jpg" />);
  expect(screen.UNSAFE_getByType(CachedPicture).props.source).toEqual({ uri: 'file:///new.jpg' });
});
