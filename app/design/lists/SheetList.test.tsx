import { fireEvent, render, screen } from '@testing-library/react-native';
import { SheetList } from './SheetList';

// Node.js lays nothing out: a window of 400 × 600 points, and rows 60 high.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 400, height: 600 }),
  measureFirstChildLayout: () => ({ x: 0, y: 0, width: 400, height: 600 }),
  measureItemLayout: () => ({ x: 0, y: 0, width: 400, height: 60 }),
}));

const countries = Array.from({ length: 250 }, (_, index) => ({
  value: `${index}`,
  label: `Country ${index}`,
}));

test('a long list renders only what fits into the sheet, and a press reports the value', () => {
  const onSelect = jest.fn();
  render(<SheetList isOpen options={countries} selectedOption="1" onSelect={onSelect} />);
  const rows = screen.getAllByRole('radio');
  expect(rows.length).toBeGreaterThan(5);
  expect(rows.length).toBeLessThan(40);

  fireEvent.press(screen.getByText('Country 2'));
  expect(onSelect).toHaveBeenCalledWith('2');
  expect(screen.getAllByRole('radio', { checked: true })).toEqual([
    screen.getByRole('radio', { name: 'Country 1' }),
  ]);
});
