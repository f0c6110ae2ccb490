import { compileAddress, formatAddressParts, isEmptyAddress } from './address';

const street = '12 Bluenose Drive';

test.each([
  [
    { street, city: 'Lunenburg', state: 'NS', zip: 'B0J 2C0' },
    undefined,
    undefined,
    street,
    'Lunenburg, NS B0J 2C0',
  ],
  [{ name: 'Hall', state: 'NS', zip: null }, null, 'Hall', '', 'NS'],
  [{ name: 'Hall', zip: 'B0J 2C0' }, '', '', '', 'B0J 2C0'],
])('%j at %p has the lines %p, %p and %p', (address, locationName, name, firstLine, secondLine) => {
  expect(formatAddressParts(address, locationName)).toEqual({ name, firstLine, secondLine });
});

test('an address is empty if none of its fields has a value', () => {
  expect(
    [null, undefined, {}, { street: '', zip: null }, compileAddress({})].map(isEmptyAddress),
  ).not.toContain(false);
  expect(isEmptyAddress(compileAddress({ zip: 'B0J 2C0' }))).toBe(false);
});
