import { render, screen } from '@testing-library/react-native';
import { Text } from '@/platform/ui/text';
import { TouchableHighlight, TouchableOpacity } from '.';

test.each([
  ['TouchableOpacity', TouchableOpacity],
  ['TouchableHighlight', TouchableHighlight],
])('%s tells a screen reader what it is and its state', (_, Touchable) => {
  render(
    <Touchable accessibilityRole="checkbox" aria-label="Sundays" aria-checked disabled onPress={() => {}}>
      <Text>Sun</Text>
    </Touchable>,
  );
  const box = screen.getByRole('checkbox', { name: 'Sundays' });
  expect(box).toBeChecked();
  expect(box).toBeDisabled();
});
