import { act, render, screen, within } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { OverlayHost, showOverlay } from '.';

test('an overlay shows once, in the newest host', () => {
  const hosts = (hasModal: boolean) => (
    <View>
      <View testID="root">
        <OverlayHost />
      </View>
      {hasModal && (
        <View testID="modal">
          <OverlayHost />
        </View>
      )}
    </View>
  );
  const { rerender } = render(hosts(false));
  rerender(hosts(true));
  let hide = () => {};
  act(() => {
    hide = showOverlay(<Text>Crop</Text>);
  });
  expect(within(screen.getByTestId('modal')).getByText('Crop')).toBeTruthy();
  expect(screen.getAllByText('Crop')).toHaveLength(1);
  rerender(hosts(false));
  expect(within(screen.getByTestId('root')).getByText('Crop')).toBeTruthy();
  act(hide);
  expect(screen.queryByText('Crop')).toBeNull();
});
