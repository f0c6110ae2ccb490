import { fireEvent, render, screen } from '@testing-library/react-native';
import { ActionButton } from './ActionButton';
import { FlatButton } from './FlatButton';

test.each([
  ['ready', ActionButton, {}, 1],
  ['disabled', ActionButton, { disabled: true }, 0],
  ['at work', ActionButton, { showIndicator: true }, 0],
  ['flat', FlatButton, {}, 1],
  ['flat and at work', FlatButton, { isLoading: true }, 0],
])('a button that is %s keeps its name and takes its presses', (_, Button, props, presses) => {
  const press = jest.fn();
  render(<Button label="Give" onPress={press} {...props} />);
  fireEvent.press(screen.getByRole('button', { name: 'Give' }));
  expect(press).toHaveBeenCalledTimes(presses);
});
