import { render, screen } from '@testing-library/react-native';
import { featureFlags } from '@/app/core/config/flags';
import { LinkText } from './LinkText';

afterEach(() => jest.restoreAllMocks());

test.each([
  [undefined, 'normal'],
  [{ fontWeight: 'bold' }, 'bold'],
] as const)('in the refreshed design, a link with the style %j is %s', (textStyle, fontWeight) => {
  jest.spyOn(featureFlags, 'APP_UI_REFRESH').mockReturnValue(true);
  render(<LinkText textStyle={textStyle} />);
  expect(screen.getByRole('link')).toHaveStyle({ fontWeight });
});
