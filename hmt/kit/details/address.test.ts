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

test.each([
  [null, true],
  [undefined, true],
  [{ street: '', zip: null }, true],
  [compileAddress({ countryIso: 'CA', latitude: 44.4, longitude: -64.3 }), true],
  [compileAddress({ zip: 'B0J 2C0' }), false],
  [{ name: 'Hall' }, false],
])('whether nothing of %j would be shown: %s', (address, expected) => {
  expect(isEmptyAddress(address)).toBe(expected);
});
