import { toContactRecord } from './toContactRecord';

test.each([
  ['1980-05-04', { year: 1980, month: 5, day: 4 }],
  ['1980-05-04T00:00:00+13:00', { year: 1980, month: 5, day: 4 }],
  ['5/4/1980', { year: 1980, month: 5, day: 4 }],
  ['February 29', { month: 2, day: 29 }],
  ['in spring', undefined],
])('the birthday %j is %j', (birthday, date) => {
  expect(toContactRecord({ birthday }, 'ios').birthday).toEqual(date);
});

test('each system gets the fields where it keeps them', () => {
  const card = {
    nickname: 'Annie',
    birthday: 'May 4',
    note: 'Choir',
    postalAddresses: [{ label: 'work', address: { street: null, state: 'NS', zip: 'B0J' } }],
  };
  const addresses = [{ label: 'work', region: 'NS', postcode: 'B0J' }];
  const date = { month: 5, day: 4 };
  expect(toContactRecord(card, 'ios')).toEqual({ addresses, nickname: 'Annie', birthday: date, dates: [] });
  expect(toContactRecord(card, 'android')).toEqual({
    addresses,
    note: 'Choir',
    extraNames: [{ label: 'nickname', name: 'Annie' }],
    dates: [{ label: 'birthday', date }],
  });
});
