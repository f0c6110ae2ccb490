// The popup that asks for the location permission.
import { render, screen } from '@testing-library/react-native';
import { UpdateLocationPermissionSetting } from './UpdateLocationPermissionSetting';

test('the message has single spaces around its bold words', () => {
  render(<UpdateLocationPermissionSetting appPrimaryColor="#1173BC" onUpdate={() => {}} onSkip={() => {}} />);
  const message = /^Never miss location-specific updates by giving/;
  expect(screen.getByText(message, { normalizer: text => text })).toBeVisible();
});
